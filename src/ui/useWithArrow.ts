import { useLocaleControl } from '@/core/i18n/I18nProvider';

/** Ends a label with an arrow in the reading direction, which never wraps onto a line of its own. */
export function useWithArrow() {
  const { isRtl } = useLocaleControl();
  return (label: string) => `${label}\u00a0${isRtl ? '←' : '→'}`;
}
