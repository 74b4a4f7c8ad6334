import type { EstadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';

/** Classes for the background and the text of a state's pill, and for the card's side bar. */
type Tom = { pilula: string; tinta: string; barra: string };

const A_TUA_ESPERA: Tom = { pilula: 'bg-bronze-tint', tinta: 'text-bronze-ink', barra: 'bg-bronze' };
const EM_ORDEM: Tom = { pilula: 'bg-accent-tint', tinta: 'text-accent-ink', barra: 'bg-accent' };
const ENCERRADA: Tom = { pilula: 'bg-surface-2', tinta: 'text-muted', barra: 'bg-line-strong' };

export const TOM_DO_ESTADO: Record<EstadoDaMarcacao, Tom> = {
  porResponder: A_TUA_ESPERA,
  porConfirmar: A_TUA_ESPERA,
  aguardaPagamento: { pilula: 'bg-primary-tint', tinta: 'text-primary-ink', barra: 'bg-primary' },
  paga: EM_ORDEM,
  emFila: EM_ORDEM,
  concluida: ENCERRADA,
  expirou: ENCERRADA,
  cancelada: ENCERRADA,
  recusada: { pilula: 'bg-danger-tint', tinta: 'text-danger-ink', barra: 'bg-line-strong' },
};
