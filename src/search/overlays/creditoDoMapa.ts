const MUNDO = 'Natural Earth';

/**
 * The catalogue credits the official map. A build with the approximate one keeps the translated
 * lead-in and names its own sources.
 */
export function creditoDoMapa(oficial: string, aproximado: boolean): string {
  if (!aproximado) return oficial;
  return `${oficial.slice(0, Math.max(0, oficial.indexOf(MUNDO)))}${MUNDO} · GeoNames`;
}
