import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import type { BlocoDaMontra } from '@/client/montra/dados';
import { MontraBody } from '@/client/montra/MontraBody';
import { AvisoSemNotificacoes } from '@/client/notices/AvisoSemNotificacoes';
import { CartaoBeta } from '@/client/notices/CartaoBeta';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_ABERTA } from '@/core/release/beta';
import { DEMO } from '@/core/settings';
import { passosDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { PropostaCard } from '@/therapist/bookings/proposal/PropostaCard';
import { PassosDaEntrada } from '@/therapist/profile/onboarding/PassosDaEntrada';
import { PontoDeAncora, useAncoras } from '@/therapist/profile/PontoDeAncora';
import { areaPessoal, editar } from '@/therapist/profile/rotas';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { BelowTheFold } from '@/ui/screen/BelowTheFold';
import { HeaderFrame } from '@/ui/screen/HeaderFrame';
import { Screen } from '@/ui/screen/Screen';
import { usePassos } from '../account/usePassos';
import { FaixaAtencao } from '../cards/FaixaAtencao';
import { PagamentosCard } from '../cards/PagamentosCard';
import { CheckinDiarioCard } from '../checkin/CheckinDiarioCard';
import { FerramentasDaPagina } from '../tools/FerramentasDaPagina';
import { lerPagina } from './api';
import { CarteiraDaPagina } from './CarteiraDaPagina';
import { HojeDoMassagista } from './HojeDoMassagista';

/** The therapist's home: the day, the money and the tools, above their own public page. */
export function PaginaDoMassagista() {
  const t = useTranslations('massagistaHome.semPagamentos');
  const router = useRouter();
  const { demo } = useLocalSearchParams<{ demo?: string }>();
  const userId = useAuth().user?.id;
  const carga = useAsync((again) => lerPagina(userId, demo, again), [userId, demo]);
  const { aoTocarPasso, ocupado } = usePassos({ amostra: DEMO, recarregar: carga.revalidate });
  const [aberto, setAberto] = useState(false);
  const ancoras = useAncoras<'proposta'>();

  const abrirMarcacoes = () => router.push('/massagista/marcacoes');

  // The card opens above the wallet, which may be a screen away from the chip.
  function abrirProposta() {
    setAberto(true);
    requestAnimationFrame(() => ancoras.rolarAte('proposta'));
  }

  function abrirEditor(bloco: BlocoDaMontra) {
    if (bloco === 'horario') router.push('/massagista/disponibilidade');
    else router.push(editar(bloco === 'topo' ? 'zona' : bloco));
  }

  return (
    <Screen
      barraFlutuante
      rolo={ancoras.ligarRolo}
      cabecalho={
        <HeaderFrame>
          <BrandHeader />
        </HeaderFrame>
      }
      aoRefrescar={carga.refresh}
      aRefrescar={carga.refreshing}
    >
      {whenLoaded(carga, (dados) => {
        const { conta, carteira, vista } = dados;
        const semPortas = !!conta && passosDaEntrada(conta.entrada).mostrar;
        const propostaAtiva = !!conta?.entrada.stripe && conta.menu.length > 0;

        return (
          <>
            {conta && <PassosDaEntrada estado={conta.entrada} aoTocar={aoTocarPasso} ocupado={ocupado} />}
            <HojeDoMassagista
              abertas={dados.abertas}
              vista={vista}
              onMarcacoes={abrirMarcacoes}
              onGestao={() => router.push('/massagista/gestao')}
            />
            <FaixaAtencao
              contagens={{ porResponder: dados.pedidos, porConfirmar: dados.porConfirmar }}
              semPortas={semPortas}
            />
            {BETA_ABERTA && <CartaoBeta />}
            <AvisoSemNotificacoes />
            {propostaAtiva && (
              <PontoDeAncora ancoras={ancoras} nome="proposta">
                <PropostaCard servicos={conta.menu} controlo={{ aberto, setAberto }} />
              </PontoDeAncora>
            )}
            {carteira && <CarteiraDaPagina carteira={carteira} onConfirmar={abrirMarcacoes} />}
            {conta && !conta.entrada.stripe && !semPortas && (
              <PagamentosCard
                titulo={t('tituloSemMarcacoes')}
                cta={t('cta')}
                onPress={() => router.push(areaPessoal('pagamentos'))}
              />
            )}
            <FerramentasDaPagina
              slug={conta?.slug ?? null}
              listado={!!conta?.listado}
              aoVerComoCliente={() => router.push('/massagista/pre-visualizacao')}
              aoRegistarPedido={propostaAtiva ? abrirProposta : undefined}
            />
            {vista && (
              <BelowTheFold>
                <MontraBody d={vista.montra} onEdit={abrirEditor} />
              </BelowTheFold>
            )}
            <CheckinDiarioCard />
          </>
        );
      })}
    </Screen>
  );
}
