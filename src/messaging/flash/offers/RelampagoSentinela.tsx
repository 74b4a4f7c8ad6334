import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { useSeguir } from '@/ui/activity/useSeguir';
import { Card } from '@/ui/Card';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useBusy } from '@/ui/data/useBusy';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { CabecalhoDoRelampago } from '../CabecalhoDoRelampago';
import { useAgora } from '../useAgora';
import { LotusSentinel } from '../watch/LotusSentinel';
import { useSentinela } from '../watch/useSentinela';
import { aceitarPedido } from './api';
import { ConfirmarAceitar } from './ConfirmarAceitar';
import { ListaDePedidos } from './ListaDePedidos';
import { aindaDisponivel, type PedidoEscolhido } from './lista';
import { usePedidosAbertos } from './usePedidosAbertos';

export function RelampagoSentinela() {
  const t = useTranslations('massagistaRelampago');
  const texto = useTranslations();
  const router = useRouter();
  const { carregada, sentinela, falta, reler } = useSentinela();
  const ligada = sentinela.estado === 'ligada';
  const pedidos = usePedidosAbertos(ligada);
  // By a clock older than the list, its requests would seem to have more time than they have.
  const agora = Math.max(useAgora(), pedidos.lidaEm);
  const [escolhido, setEscolhido] = useState<PedidoEscolhido | null>(null);
  const [aAceitar, run] = useBusy();
  const seguir = useSeguir();

  async function aceitar({ id }: PedidoEscolhido) {
    const resultado = await aceitarPedido(id);
    setEscolhido(null);
    if (typeof resultado === 'object')
      return seguir(() => router.push(`/massagista/relampago/${resultado.bookingId}`));
    pedidos.recarregar();
    if (resultado === 'erro') void reler();
    if (resultado === 'semResposta') showAlert(texto('comum.semResposta'));
    else if (resultado === 'perdido' || resultado === 'erro') showAlert(t(resultado));
    else showAlert(texto(`proposta.erro.${resultado}`));
  }

  return (
    <>
      <Screen
        cabecalho={<TopBar title="" />}
        aoRefrescar={() => Promise.all([pedidos.refrescar(), reler()])}
        aRefrescar={pedidos.aRefrescar}
      >
        <CabecalhoDoRelampago kicker={t('kicker')} titulo={t('title')} />
        <Card>
          <LotusSentinel mostrarAtalho={false} />
        </Card>
        {ligada && !falta?.length && (
          <ListaDePedidos pedidos={pedidos} agora={agora} onAceitar={setEscolhido} />
        )}
        {carregada && !ligada && (
          <EmptyHint
            icon="escudo"
            title={t(sentinela.estado === 'expirou' ? 'sentinela.expirouTitulo' : 'sentinela.title')}
            body={t('sentinela.bodyAqui')}
          />
        )}
      </Screen>
      {escolhido && (
        <ConfirmarAceitar
          pedido={escolhido}
          disponivel={aAceitar || aindaDisponivel(pedidos.carga, escolhido, agora)}
          aAceitar={aAceitar}
          onAceitar={() => run(() => aceitar(escolhido))}
          onFechar={() => setEscolhido(null)}
        />
      )}
    </>
  );
}
