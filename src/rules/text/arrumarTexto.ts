/** A text as it is stored: without surrounding blanks, and with two blank lines in a row at most. */
export const arrumarTexto = (texto: string) =>
  texto.trim().replace(/((?:\n[^\S\n]*){2})(?:\n[^\S\n]*)+(?=\n)/g, '$1');
