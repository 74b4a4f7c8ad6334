import { useLocalSearchParams, useRouter } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SAMPLES } from '@/core/settings';
import { LotusSentinel } from '@/messaging/flash/watch/LotusSentinel';
import { MilestonesCard } from '@/pass/milestones/MilestonesCard';
import { AvisoForaDaProcura } from '@/therapist/profile/AvisoForaDaProcura';
import { PassosDaEntrada } from '@/therapist/profile/onboarding/PassosDaEntrada';
import { areaPessoal } from '@/therapist/profile/rotas';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Reveal } from '@/ui/motion/Reveal';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { usePassos } from '../account/usePassos';
import { CreditWalletCard } from '../cards/CreditWalletCard';
import { FaixaAtencao } from '../cards/FaixaAtencao';
import { PagamentosCard } from '../cards/PagamentosCard';
import { lerPainel, painelInicial } from './api';
import { BotaoDePartilha } from './BotaoDePartilha';
import { CaminhoCard } from './CaminhoCard';
import { GrupoDaConta, GrupoDaOperacao } from './grupos';
import { cartoesDe } from './painel';
import { CompletarPerfil, ResumoDoPerfil } from './ResumoDoPerfil';
import { Saudacao } from './Saudacao';

/** The management dashboard: what decides whether clients can find, book and pay the therapist. */
export function MassagistaPainel() {
  const t = useTranslations('massagistaHome');
  const { demo } = useLocalSearchParams<{ demo?: string }>();
  const userId = useAuth().user?.id;
  const carga = useAsync((again) => lerPainel(userId, demo, again), [userId, demo]);
  const { aoTocarPasso, ocupado } = usePassos({ amostra: SAMPLES, recarregar: carga.revalidate });
  const dados = carga.data ?? painelInicial(demo);
  const cartoes = cartoesDe(dados);
  const { entrada } = dados;

  return (
    <Screen
      cabecalho={<TopBar title={t('gestao.titulo')} />}
      aoRefrescar={carga.refresh}
      aRefrescar={carga.refreshing}
    >
      <Reveal>
        <Saudacao dados={dados} visivel={cartoes.visivel} />
      </Reveal>
      {whenLoaded({ ...carga, data: dados, loading: carga.loading && !SAMPLES }, () => (
        <>
          {dados.passe?.aberto ? (
            <CaminhoCard passe={dados.passe} />
          ) : (
            dados.totalFeitas !== null && <MilestonesCard total={dados.totalFeitas} />
          )}
          {cartoes.creditos && <CreditWalletCard credits={dados.credits} />}
          <FaixaAtencao contagens={dados} semPortas={cartoes.passos} />
          {entrada && <PassosDaEntrada estado={entrada} aoTocar={aoTocarPasso} ocupado={ocupado} />}
          {cartoes.foraDaProcura && <AvisoForaDaProcura motivo={cartoes.foraDaProcura} />}
          {cartoes.pagamentos && <SemPagamentos aEspera={dados.aEsperaDePagamentos} />}
          {cartoes.visivel && (
            <Reveal delay={60}>
              <LotusSentinel />
            </Reveal>
          )}
          {dados.slug ? (
            <Reveal delay={80}>
              <BotaoDePartilha slug={dados.slug} />
            </Reveal>
          ) : null}
          {entrada && (
            <>
              {cartoes.perfilCompleto ? <ResumoDoPerfil dados={dados} /> : <CompletarPerfil />}
              <GrupoDaOperacao dias={dados.availableDays} />
              <GrupoDaConta entrada={entrada} />
            </>
          )}
        </>
      ))}
    </Screen>
  );
}

function SemPagamentos({ aEspera }: { aEspera: number }) {
  const t = useTranslations('massagistaHome.semPagamentos');
  const router = useRouter();

  return (
    <PagamentosCard
      titulo={aEspera > 0 ? t('titulo', { n: aEspera }) : t('tituloSemMarcacoes')}
      corpo={t(aEspera > 0 ? 'corpo' : 'corpoSemMarcacoes')}
      cta={t('cta')}
      onPress={() => router.push(areaPessoal('pagamentos'))}
    />
  );
}
