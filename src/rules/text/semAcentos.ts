const ACENTOS = /[\u0300-\u036f]/g;

/** Without accents and in lower case, for comparing and for addresses. */
export function semAcentos(texto: string): string {
  return texto.normalize('NFD').replace(ACENTOS, '').toLowerCase();
}
