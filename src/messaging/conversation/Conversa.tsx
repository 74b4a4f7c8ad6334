import { Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { loginCom } from '@/core/navigation/destinos';
import { estadoDoPortao } from '@/rules/bookings/portao';
import { hojeYmd } from '@/rules/time/relogio';
import { MINUTE_MS } from '@/rules/time/units';
import { useNow } from '@/ui/activity/useNow';
import { Carregando } from '@/ui/data/Carregando';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { ScreenError } from '@/ui/data/ScreenError';
import { IconButton } from '@/ui/IconButton';
import { BareScreen } from '@/ui/screen/BareScreen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { RodapeDoCheckin } from '../checkin/RodapeDoCheckin';
import { denunciar } from '../options/api';
import { type FolhaAberta, FolhaDaConversa } from '../options/FolhaDaConversa';
import { Compositor } from './Compositor';
import { MarcacaoDaConversa } from './MarcacaoDaConversa';
import { Mensagens } from './Mensagens';
import { PeDaConversa } from './PeDaConversa';
import { useConversa } from './useConversa';

/** Notifications lead here, outside any guarded area, so the screen asks for a sign-in itself. */
export function Conversa() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { user, signedOut } = useAuth();

  if (user) return <ConversaDe key={`${id}:${user.id}`} bookingId={id} userId={user.id} />;
  return <Redirect href={loginCom(`/mensagens/${id}`, signedOut)} />;
}

function ConversaDe({ bookingId, userId }: { bookingId: string; userId: string }) {
  const t = useTranslations();
  const agora = useNow(MINUTE_MS);
  const intencaoDe = useIntentions();
  const [folha, setFolha] = useState<FolhaAberta>(null);
  const { abertura, carimbos, mensagens, aCarregar, relerMensagens, reabrir, mudarBloqueio } = useConversa(
    bookingId,
    userId,
    agora,
  );

  const aberta = abertura.data;
  const nome = aberta?.outro.nome ?? '';
  const bloqueado = aberta?.bloqueado ?? false;
  const portao = estadoDoPortao(aberta?.resumo.status, aberta?.resumo.payment_status);
  const opcoes = aberta && (
    <IconButton
      icon="pontos"
      iconSize={18}
      hitSlop={8}
      label={t('mensagens.conversa.opcoes', { nome })}
      onPress={() => setFolha('menu')}
    />
  );

  return (
    <BareScreen safeBottom keyboardRoom={false}>
      <TopBar title={nome || t('tabs.mensagens')} right={opcoes} />
      {aCarregar && <Carregando className="mt-16" />}
      {!aCarregar && abertura.error && <ScreenError onRetry={reabrir} />}
      {!aCarregar && !abertura.error && !aberta && (
        <EmptyHint icon="conversa" title={t('massagistaRelampago.aceite.naoEncontrado')} />
      )}
      {!aCarregar && !abertura.error && aberta && (
        <>
          <MarcacaoDaConversa bookingId={bookingId} abertura={aberta} agora={agora} />
          <Mensagens mensagens={mensagens ?? []} userId={userId} nomeDoOutro={nome} hoje={hojeYmd(agora)}>
            {!mensagens && <ScreenError onRetry={relerMensagens} />}
            {mensagens?.length === 0 && (
              <Text className="px-6 py-10 text-center text-muted text-sm">
                {t(portao === 'aberto' ? 'mensagens.conversa.vazio' : 'mensagens.vazioFechadoBody')}
              </Text>
            )}
            {portao === 'aberto' && (
              <RodapeDoCheckin
                bookingId={bookingId}
                startsAt={aberta.resumo.kind === 'flash' ? null : aberta.resumo.starts_at}
                carimbos={carimbos}
                userId={userId}
                outroId={aberta.outro.id}
                agora={agora}
              />
            )}
          </Mensagens>
          <PeDaConversa portao={portao} bloqueado={bloqueado}>
            <Compositor bookingId={bookingId} aoEnviar={relerMensagens} />
          </PeDaConversa>
        </>
      )}
      <FolhaDaConversa
        folha={folha}
        aoMudar={setFolha}
        nome={nome}
        bloqueado={bloqueado}
        aoBloquear={mudarBloqueio}
        aoDenunciar={(reason, details) =>
          denunciar(intencaoDe('denuncia', reason + details), bookingId, reason, details)
        }
      />
    </BareScreen>
  );
}
