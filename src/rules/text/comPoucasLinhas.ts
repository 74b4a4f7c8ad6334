const QUEBRAS = { nota: 12, mensagem: 40 };

/** Shows the later line breaks of a text as blanks, so that it cannot push what others wrote far away. */
export function comPoucasLinhas(texto: string, tipo: keyof typeof QUEBRAS): string {
  let quebras = 0;
  return texto.replaceAll('\n', () => {
    quebras += 1;
    return quebras > QUEBRAS[tipo] ? ' ' : '\n';
  });
}
