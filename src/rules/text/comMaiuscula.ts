/** Sentence case, for a text that may begin with a name, a weekday or a lower-case fallback. */
export function comMaiuscula(text: string, locale?: string): string {
  const [first = ''] = text;
  return first.toLocaleUpperCase(locale) + text.slice(first.length);
}
