import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { comDoisPontos } from '@/rules/text/comDoisPontos';
import type { Impedimento } from '@/rules/therapist/visibilidade';
import { horaLocal } from '@/rules/time/formats';

/** What a watch that is on does for its therapist, or what she lacks for it to do anything. */
export function useTextoDaSentinela() {
  const t = useTranslations();
  const { locale } = useLocaleControl();

  return (ateMs: number, falta: readonly Impedimento[]) => {
    if (falta.length === 0) return t('massagistaHome.sentinel.ligadoAte', { hora: horaLocal(ateMs, locale) });
    const passos = falta.map((item) => t(`massagistaPerfil.preview.falta.${item}`)).join(' · ');
    return comDoisPontos(t('passosDaEntrada.titulo', { n: falta.length }), passos, locale);
  };
}
