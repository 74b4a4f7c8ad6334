const MAXIMO = 140;
/** What a cut leaves of an emoji that it splits. */
const MEIO_CARACTER = /[\ud800-\udbff]$/;

export function citacao(corpo: string): string {
  if (corpo.length <= MAXIMO) return `«${corpo}»`;
  return `«${corpo.slice(0, MAXIMO).replace(MEIO_CARACTER, '')}…»`;
}
