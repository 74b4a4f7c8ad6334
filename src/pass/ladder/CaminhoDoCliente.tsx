import { Redirect } from 'expo-router';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { marcosDoCliente } from '@/rules/pass/escada';
import { Carregando } from '@/ui/data/Carregando';
import { ScreenError } from '@/ui/data/ScreenError';
import { type AsyncState, useAsync } from '@/ui/data/useAsync';
import { ErrorText } from '@/ui/form/ErrorText';
import { SectionTitle } from '@/ui/SectionTitle';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { abrirDegrau, lerCaminhoDoCliente } from '../api';
import { metalDoCliente } from '../appearance/metais';
import { Recompensa } from '../celebration/Recompensa';
import { Subida } from '../celebration/Subida';
import { useAbertura } from '../celebration/useAbertura';
import { useSubida } from '../celebration/useSubida';
import type { PasseClienteReply } from '../replies';
import { Estrada } from '../road/Estrada';
import { usePremioLabel } from '../usePremioLabel';
import { configDoCliente } from './configDoCliente';
import { HeroiDoCliente } from './HeroiDoCliente';

/** The client's side of the pass: a ladder of four steps, climbed by completed sessions. */
export function CaminhoDoCliente() {
  const t = useTranslations('passe');
  const carga = useAsync(lerCaminhoDoCliente);
  const { data: estado } = carga;

  if (estado && !estado.aberto) return <Redirect href="/cliente" />;
  if (estado && !carga.error && !carga.loading) return <CaminhoAberto estado={estado} carga={carga} />;

  return (
    <Screen scroll={false}>
      <TopBar title={t('titulo')} />
      {carga.error ? <ScreenError onRetry={carga.reload} /> : <Carregando className="flex-1" />}
    </Screen>
  );
}

function CaminhoAberto({
  estado,
  carga,
}: {
  estado: PasseClienteReply;
  carga: AsyncState<PasseClienteReply>;
}) {
  const t = useTranslations('passe');
  const cliente = useTranslations('passe.cliente');
  const labelDe = usePremioLabel();
  const rolagem = useSharedValue(0);
  const { patamar, progresso, perfil } = estado;
  const abertura = useAbertura({ estado, enviar: abrirDegrau, recarregar: carga.revalidate });
  const subida = useSubida('cliente', useAuth().user?.id, progresso.degrau);

  return (
    <>
      <Screen rolagem={rolagem} aoRefrescar={carga.refresh} aRefrescar={carga.refreshing}>
        <TopBar title={t('titulo')} />
        <HeroiDoCliente
          estado={estado}
          porAbrir={abertura.porAbrir.length}
          aAbrir={abertura.aAbrir !== null}
          aoAbrir={abertura.abrirPrimeiro}
        />
        <ErrorText>{abertura.erro}</ErrorText>
        <View className="mt-2 gap-4">
          <SectionTitle variant="overline">{t('estrada.kicker')}</SectionTitle>
          <Estrada
            marcos={marcosDoCliente()}
            config={configDoCliente(cliente, progresso, abertura.resgatados)}
            nivel={progresso.degrau}
            pct={progresso.pct}
            dentro={estado.sessoes}
            total={estado.sessoes}
            resgatados={abertura.resgatados}
            avatar={perfil.avatar}
            nome={perfil.nome}
            aAbrir={abertura.aAbrir}
            aoAbrir={abertura.abrir}
            recemAberto={abertura.recemAberto}
            labelDe={labelDe}
            rolagem={rolagem}
          />
        </View>
        <Text className="text-center text-muted text-sm">{cliente('comoSobe')}</Text>
      </Screen>

      <Recompensa
        aberto={abertura.recompensa && { ...abertura.recompensa, codigo: null }}
        aoFechar={abertura.fechar}
      />
      <Subida
        visivel={subida.de !== null && abertura.recompensa === null}
        kicker={t('subida.kickerCliente')}
        titulo={cliente(`patamar.${patamar}`)}
        numero={null}
        metal={metalDoCliente(patamar)}
        patamarNovo={null}
        premios={abertura.porAbrir.length}
        aoFechar={subida.visto}
      />
    </>
  );
}
