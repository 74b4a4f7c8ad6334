import { estadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { aTempoDeRecusar, reviewWindowOpen } from '@/rules/bookings/windows';
import type { Booking } from '@/rules/records/booking';
import { agoraDeRelogioMs, fimDaSessaoMs, sessaoTerminou } from '@/rules/time/relogio';
import { HOUR_MS, MINUTE_MS } from '@/rules/time/units';

type Sessao = Pick<Booking, 'starts_at' | 'duration_min'>;
type Marcacao = Sessao &
  Pick<Booking, 'kind' | 'status' | 'payment_status' | 'resposta_ate' | 'release_requested_at'> & {
    viewer_reviewed: boolean;
  };

export function sobrepoe(pedido: Sessao, aceites: readonly Sessao[]): boolean {
  const inicio = Date.parse(pedido.starts_at);
  const fim = fimDaSessaoMs(pedido);
  return aceites.some((aceite) => inicio < fimDaSessaoMs(aceite) && fim > Date.parse(aceite.starts_at));
}

/** The actions and waiting texts of a booking's card at the real time `agoraMs`. */
export function ofertaDaMarcacao(m: Marcacao, agoraMs: number) {
  const estado = estadoDaMarcacao(m, agoraMs);
  const relogioMs = agoraDeRelogioMs(agoraMs);
  const aceite = m.status === 'accepted' && estado !== 'expirou';
  const paga = aceite && m.payment_status === 'paid';
  const porAvaliar = m.status === 'completed' && !m.viewer_reviewed;
  const porComecar = Date.parse(m.starts_at) > relogioMs;
  const acabou = sessaoTerminou(m, agoraMs);
  const janelaAberta = reviewWindowOpen(m.starts_at, m.duration_min, relogioMs);

  return {
    // A flash session has no hour to note down until it begins.
    calendario: aceite && !acabou && porComecar === (m.kind !== 'flash'),
    aguardaPagamento: estado === 'aguardaPagamento',
    aguardaFim: paga && !acabou,
    dinheiroACaminho: paga && Boolean(m.release_requested_at),
    concluir: estado === 'porConfirmar',
    recusarMarcacao: aceite && aTempoDeRecusar(m, agoraMs),
    avaliacaoDepois: porAvaliar && !janelaAberta,
    avaliar: porAvaliar && janelaAberta,
  };
}

/** The time left to answer, as the key of its sentence and the number in it. */
export function tempoQueFalta(ate: string, agoraMs: number) {
  const falta = Date.parse(ate) - agoraMs;
  if (!(falta > 0)) return null;
  return falta >= HOUR_MS
    ? ({ key: 'respostaHoras', n: Math.floor(falta / HOUR_MS) } as const)
    : ({ key: 'respostaMinutos', n: Math.max(1, Math.round(falta / MINUTE_MS)) } as const);
}
