/** What does not show, but would keep a number or a word from being found. */
export const INVISIVEIS = /(?!\s)\p{Cc}|\p{Default_Ignorable_Code_Point}/gu;
const DIGITO = /\p{Nd}/u;
const DIGITO_DE_OUTRA_ESCRITA = /(?![0-9])\p{Nd}/gu;

/** Each script has its ten digits in a row, and a few have several such rows. */
function valorDoDigito(digito: string): string {
  const codigo = digito.codePointAt(0) ?? 0;
  let anteriores = 0;
  while (DIGITO.test(String.fromCodePoint(codigo - anteriores - 1))) anteriores += 1;
  return String(anteriores % 10);
}

/** A text as people read it: the digits of every script as 0 to 9, and no characters that do not show. */
export function legivel(texto: string): string {
  return texto.normalize('NFKC').replace(INVISIVEIS, '').replace(DIGITO_DE_OUTRA_ESCRITA, valorDoDigito);
}
