import { useState } from 'react';
import { View } from 'react-native';
import { type Outcome, textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Icon } from '@/ui/icons/Icon';
import { SectionTitle } from '@/ui/SectionTitle';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { ReportReason } from '../records';
import { BotaoDePerigo, Entrada } from './controlos';
import { type Denuncia, PassoDaDenuncia } from './PassoDaDenuncia';

export type FolhaAberta = 'menu' | 'denunciar' | 'bloquear' | 'denunciada' | null;

type Falha =
  'comum.semResposta' | `mensagens.${'erroDenuncia' | 'conversa.erroBloquear' | 'conversa.erroDesbloquear'}`;

const POR_PREENCHER: Denuncia = { motivo: null, detalhes: '' };

interface FolhaDaConversaProps {
  folha: FolhaAberta;
  aoMudar: (folha: FolhaAberta) => void;
  nome: string;
  bloqueado: boolean;
  aoBloquear: (bloquear: boolean) => Promise<Outcome>;
  aoDenunciar: (reason: ReportReason, details: string) => Promise<Outcome>;
}

/** Reporting and blocking the other party. Both operations resolve to how they ended. */
export function FolhaDaConversa({
  folha,
  aoMudar,
  nome,
  bloqueado,
  aoBloquear,
  aoDenunciar,
}: FolhaDaConversaProps) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const [busy, run] = useBusy();
  const [falha, setFalha] = useState<Falha | null>(null);
  const [denuncia, setDenuncia] = useState(POR_PREENCHER);

  // The last step stays drawn while the sheet fades out.
  const [passo, setPasso] = useState(folha);
  if (folha && folha !== passo) {
    setPasso(folha);
    if (folha === 'menu') setDenuncia(POR_PREENCHER);
  }
  useLiveAnnouncement(folha === 'denunciada' ? t('mensagens.denunciaEnviada') : null);

  function ir(para: FolhaAberta) {
    setFalha(null);
    aoMudar(para);
  }

  function voltar() {
    if (folha === 'denunciar' || folha === 'bloquear') ir('menu');
    else if (!busy) ir(null);
  }

  const tentar = (operacao: () => Promise<Outcome>, depois: FolhaAberta, seFalhar: Falha) =>
    run(async () => {
      setFalha(null);
      const desfecho = await operacao();
      if (desfecho === 'done') aoMudar(depois);
      else setFalha(textOfFailure(desfecho, seFalhar));
    });

  const erro = <ErrorText>{falha && t(falha)}</ErrorText>;
  const sair = (label: string, para: FolhaAberta, tinta = 'text-muted') => (
    <Entrada label={label} disabled={busy} onPress={() => ir(para)} className={`text-center ${tinta}`} />
  );

  return (
    <Sheet
      visible={folha !== null}
      label={t('mensagens.conversa.opcoes', { nome })}
      maxHeight={0.88}
      dismissible={!busy}
      onClose={() => ir(null)}
      onBack={voltar}
      contentClassName="gap-1 pb-0"
    >
      {passo === 'menu' && (
        <>
          <Entrada
            label={t('mensagens.conversa.denunciarMenu')}
            disabled={busy}
            onPress={() => ir('denunciar')}
          />
          <Entrada
            label={t(bloqueado ? 'mensagens.desbloquear' : 'mensagens.bloquear', { nome })}
            disabled={busy}
            onPress={() =>
              bloqueado
                ? tentar(() => aoBloquear(false), null, 'mensagens.conversa.erroDesbloquear')
                : ir('bloquear')
            }
            className={bloqueado ? undefined : 'text-danger'}
          />
          {erro}
          <View className="my-1 h-px bg-line" />
          {sair(t('comum.cancelar'), null)}
        </>
      )}
      {passo === 'denunciar' && (
        <>
          <PassoDaDenuncia
            denuncia={denuncia}
            editar={(mudanca) => setDenuncia((antes) => ({ ...antes, ...mudanca }))}
            busy={busy}
            erro={erro}
            aoEnviar={(reason, details) =>
              tentar(() => aoDenunciar(reason, details), 'denunciada', 'mensagens.erroDenuncia')
            }
          />
          {sair(t('a11y.voltar'), 'menu')}
        </>
      )}
      {passo === 'bloquear' && (
        <>
          <View className="gap-3">
            <SectionTitle>{t('mensagens.conversa.bloquearTitulo', { nome })}</SectionTitle>
            <Text className="text-muted text-sm">{t('mensagens.conversa.bloquearCorpo', { nome })}</Text>
            {erro}
            <BotaoDePerigo
              label={t('mensagens.conversa.bloquear')}
              busy={busy}
              disabled={busy}
              onPress={() => tentar(() => aoBloquear(true), null, 'mensagens.conversa.erroBloquear')}
            />
          </View>
          {sair(t('comum.cancelar'), 'menu')}
        </>
      )}
      {passo === 'denunciada' && (
        <>
          <View aria-live="polite" className="flex-row items-center gap-3 py-2">
            <Icon name="escudo" size={26} color={tokens.accent} />
            <Text className="flex-1 text-body">{t('mensagens.denunciaEnviada')}</Text>
          </View>
          {sair(t('a11y.fechar'), null, 'text-primary-ink')}
        </>
      )}
    </Sheet>
  );
}
