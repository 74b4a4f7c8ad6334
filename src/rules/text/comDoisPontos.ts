const DOIS_PONTOS: Record<string, string> = { fr: '\u00a0: ', ja: '：', zh: '：' };

/** A label and its value, with the colon of that language. */
export function comDoisPontos(rotulo: string, valor: string, locale: string): string {
  return rotulo + (DOIS_PONTOS[locale] ?? ': ') + valor;
}
