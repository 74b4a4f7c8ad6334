import type { BookingDetalhe } from '@/rules/records/booking';

export type Partes = Pick<
  BookingDetalhe,
  'cliente_id' | 'cliente_nome' | 'massagista_id' | 'massagista_nome'
>;
export type OutraParte = { id: string; nome: string };

/** The person on the other side of a booking. */
export function outraParte(partes: Partes, userId: string | undefined): OutraParte {
  return partes.massagista_id === userId
    ? { id: partes.cliente_id, nome: partes.cliente_nome ?? '—' }
    : { id: partes.massagista_id, nome: partes.massagista_nome ?? '—' };
}
