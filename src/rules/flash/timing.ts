import { HOUR_MS, MINUTE_MS } from '@/rules/time/units';

// Every time in this file is a real instant, not the Lisbon clock.

/** How long a therapist's watch stays on. */
export const JANELA_SENTINELA_MS = 3 * HOUR_MS;
export const VALIDADE_DO_PEDIDO_MS = 20 * MINUTE_MS;
/** Screens show the server's `prefer_until` instead. */
export const EXCLUSIVIDADE_DO_PREFERIDO_MS = 3 * MINUTE_MS;

export type EstadoDaSentinela =
  { estado: 'desligada' } | { estado: 'expirou' } | { estado: 'ligada'; ateMs: number };

export function estadoDaSentinela(
  on: boolean | null | undefined,
  sinceIso: string | null | undefined,
  nowMs: number,
): EstadoDaSentinela {
  if (!on) return { estado: 'desligada' };
  const ateMs = Date.parse(sinceIso ?? '') + JANELA_SENTINELA_MS;
  return nowMs < ateMs ? { estado: 'ligada', ateMs } : { estado: 'expirou' };
}

/** The first instant at which a request is no longer available. */
export function fimDoPedidoMs(createdAt: string): number {
  return Date.parse(createdAt) + VALIDADE_DO_PEDIDO_MS;
}

export function minutosQueFaltam(endMs: number, nowMs: number): number {
  return Math.max(0, Math.ceil((endMs - nowMs) / MINUTE_MS));
}

export function minutosQuePassaram(startMs: number, nowMs: number): number {
  return Math.max(0, Math.floor((nowMs - startMs) / MINUTE_MS));
}
