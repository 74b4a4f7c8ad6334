import { playHaptic } from './playHaptic';

export type Tato = 'leve' | 'medio' | 'forte' | 'nenhum';

const HAPTIC = { leve: 'light', medio: 'medium', forte: 'heavy' } as const;

export function tocar(tato: Tato): void {
  if (tato !== 'nenhum') playHaptic(HAPTIC[tato]);
}

export const hapticLight = () => tocar('leve');
export const hapticSelection = () => tocar('leve');
export const hapticSuccess = () => playHaptic('success');
export const hapticWarning = () => playHaptic('warning');
/** @public */
export const hapticMedium = () => tocar('medio');
/** @public */
export const hapticImpact = () => tocar('medio');
export const hapticHeavy = () => tocar('forte');
