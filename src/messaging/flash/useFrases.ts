import { useLocaleControl } from '@/core/i18n/I18nProvider';
import type { MessageKey } from '@/core/i18n/keys';
import type { MessageValues } from '@/core/i18n/translator';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { comMaiuscula } from '@/rules/text/comMaiuscula';

export type Frases = ReturnType<typeof useFrases>;

/** The sentences about a therapist, who may have no name. Many begin with it, hence the capital. */
export function useFrases(nomeDoMassagista: string | null | undefined) {
  const t = useTranslations('liveLocation.map');
  const tag = bcp47(useLocaleControl().locale);
  const nome = nomeDoMassagista?.trim() ?? '';
  const name = nome || t('semNome');

  return {
    name,
    inicial: [...nome][0]?.toLocaleUpperCase(tag) ?? null,
    frase: (key: MessageKey<'liveLocation.map'>, values?: MessageValues) =>
      comMaiuscula(t(key, { name, ...values }), tag),
  };
}
