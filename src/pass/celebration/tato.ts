/*
 * Gives the celebration its haptics, which stay silent when SAMPLES is set.
 */
import { SAMPLES } from '@/core/settings';
import { hapticHeavy, hapticSuccess } from '@/platform/haptics';

export function tatoDeImpacto(): void {
  if (!SAMPLES) hapticHeavy();
}

export function tatoDeSucesso(): void {
  if (!SAMPLES) hapticSuccess();
}
