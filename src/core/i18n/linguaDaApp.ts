import { preferredLanguages } from '@/platform/device';
import { storage } from '@/platform/storage';
import { isLocale, type Locale, matchLocale } from '@/rules/locales';

/** Written only when the user picks a language, so that until then the app follows the device. */
export const CHAVE_DA_LINGUA = 'quorela.locale';

export function linguaDoAparelho(): Locale {
  return matchLocale(preferredLanguages());
}

export async function linguaEscolhida(): Promise<Locale | null> {
  const guardada = await storage.getItem(CHAVE_DA_LINGUA);
  return isLocale(guardada) ? guardada : null;
}

/** The interface language, for code that runs outside the provider. */
export async function linguaDaApp(): Promise<Locale> {
  return (await linguaEscolhida()) ?? linguaDoAparelho();
}
