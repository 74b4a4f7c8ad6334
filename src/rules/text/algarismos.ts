const DIGIT = /\p{Nd}/u;

/** What a numeric keypad typed, in the digits 0 to 9 whatever the person's own are. Blanks and invisible marks go. */
export function algarismos(texto: string): string {
  return texto
    .normalize('NFKC')
    .replace(/[\s\p{Cf}]/gu, '')
    .replace(/\p{Nd}/gu, (digit) => {
      // Each script has its ten in a row.
      const code = digit.codePointAt(0) ?? 0;
      let value = 0;
      while (DIGIT.test(String.fromCodePoint(code - value - 1))) value += 1;
      return String(value);
    });
}
