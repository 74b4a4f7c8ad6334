import { screenShortSide } from '@/platform/device';
import { lockToPortrait } from '@/platform/display/orientation';

const LADO_MINIMO_DO_TABLET = 600;

/** Tablets rotate freely. */
export async function trancarOrientacaoNoTelemovel(): Promise<void> {
  if (screenShortSide() < LADO_MINIMO_DO_TABLET) await lockToPortrait();
}
