import { agruparPorDia } from '@/rules/bookings/agenda';
import { type EstadoDaMarcacao, estadoDaMarcacao, precisaDeTi } from '@/rules/bookings/estadoDaMarcacao';
import type { Booking, BookingDetalhe } from '@/rules/records/booking';
import type { JanelasPorDia } from '@/rules/slots/horario';
import { sessaoTerminou } from '@/rules/time/relogio';
import type { ComTransferencia } from '@/rules/wallet/dinheiro';

export type LinhaDaAgenda = Pick<
  BookingDetalhe,
  | 'id'
  | 'starts_at'
  | 'service'
  | 'duration_min'
  | 'status'
  | 'location'
  | 'cliente_nome'
  | 'price_eur'
  | 'travel_fee_eur'
  | 'payment_status'
  | 'comissao_bps'
  | 'kind'
  | 'created_at'
>;

export type DatasDaMarcacao = Pick<Booking, 'released_at' | 'release_requested_at' | 'resposta_ate'>;

type MarcacaoLida = ComTransferencia<LinhaDaAgenda & DatasDaMarcacao>;

export type MarcacaoDaAgenda = MarcacaoLida & { estado: EstadoDaMarcacao };

/** `marcacoes` are all from `desde` on, the first of a month, in order of their start. `janelas` is null while unknown. */
export type DadosDaAgenda = { desde: string; marcacoes: MarcacaoLida[]; janelas: JanelasPorDia | null };

/** Everything the agenda shows, judged at one real instant. */
export function montarAgenda({ desde, marcacoes, janelas }: DadosDaAgenda, agoraMs: number) {
  const naAgenda = marcacoes
    .map((m): MarcacaoDaAgenda => ({ ...m, estado: estadoDaMarcacao(m, agoraMs) }))
    .filter((m) => m.estado !== 'expirou');
  const porDia = agruparPorDia(naAgenda, agoraMs);

  const contagens: Record<string, number> = {};
  const atencao: Record<string, number> = {};
  for (const [dia, doDia] of Object.entries(porDia)) {
    contagens[dia] = doDia.length;
    const aEspera = doDia.filter((m) => precisaDeTi(m.estado)).length;
    if (aEspera > 0) atencao[dia] = aEspera;
  }

  return {
    agoraMs,
    desde,
    janelas,
    porDia,
    contagens,
    atencao,
    proxima: naAgenda.find((m) => m.status === 'accepted' && !sessaoTerminou(m, agoraMs)),
    porResponder: naAgenda.filter((m) => m.estado === 'porResponder').length,
    porConfirmar: naAgenda.filter((m) => m.estado === 'porConfirmar').length,
  };
}

export type Agenda = ReturnType<typeof montarAgenda>;
