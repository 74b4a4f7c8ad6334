import type { BookingStatus, PaymentStatus } from '@/rules/records/booking';

/** The state of a booking's conversation. It can always be read, but written only while `aberto`. */
export type EstadoDoPortao = 'antes' | 'aberto' | 'depois' | 'reembolsada' | 'inativa';

export const PAGAMENTOS_COM_CONVERSA = ['paid', 'released', 'refunded'] as const;

/** The key, in `mensagens`, of the line that stands in place of the composer. */
export const CHAVE_DO_PORTAO = {
  antes: 'portao.antes',
  depois: 'portao.depois',
  reembolsada: 'portao.reembolsada',
  inativa: 'inativa',
} as const;

export function estadoDoPortao(status?: BookingStatus, paymentStatus?: PaymentStatus | null): EstadoDoPortao {
  if (status === 'declined' || status === 'cancelled') return 'inativa';
  if (paymentStatus === 'paid') return 'aberto';
  if (paymentStatus === 'released') return 'depois';
  return paymentStatus === 'refunded' ? 'reembolsada' : 'antes';
}

export function podeEscrever(status?: BookingStatus, paymentStatus?: PaymentStatus | null): boolean {
  return estadoDoPortao(status, paymentStatus) === 'aberto';
}
