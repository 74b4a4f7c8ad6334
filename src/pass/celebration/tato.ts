import { WEB_PREVIEW } from '@/core/settings';
import { hapticHeavy, hapticSuccess } from '@/platform/haptics';

export function tatoDeImpacto(): void {
  if (!WEB_PREVIEW) hapticHeavy();
}

export function tatoDeSucesso(): void {
  if (!WEB_PREVIEW) hapticSuccess();
}
