import { settings } from '@/core/settings';
import { DAY_MS } from '@/rules/time/units';

export const BETA_LINK_LOJA = settings.storePageUrl;
export const BETA_LINK_ADESAO = settings.storeTestingUrl;

/** Whether anyone may still sign up for the closed test. */
export const BETA_ABERTA: boolean = false;
export const PRODUCAO_PUBLICADA: boolean = true;
export const BETA_DIAS = 14;

/** @public */
export const BETA_MINIMO_TESTADORES = 12;

/**
 * The days that the store takes to review a production application.
 * @public
 */
export const CANDIDATURA_PRAZO_DIAS = 7;

/** Whole days left of the closed test, rounded up. Null without a readable start. */
export function diasQueFaltam(inicio: string | null | undefined, agora: number = Date.now()): number | null {
  const inicioMs = Date.parse(inicio ?? '');
  if (Number.isNaN(inicioMs)) return null;
  return Math.max(0, Math.ceil((inicioMs + BETA_DIAS * DAY_MS - agora) / DAY_MS));
}
