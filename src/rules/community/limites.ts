/** Lengths in characters; the minimums count without surrounding blanks. */
export const LIMITES_DA_ESCRITA = {
  titulo: { min: 8, max: 140 },
  topico: { min: 10, max: 4000 },
  artigo: { min: 400, max: 20_000 },
  resumo: { min: 0, max: 200 },
  resposta: { min: 1, max: 4000 },
  comentario: { min: 1, max: 2000 },
  mensagem: { min: 1, max: 2000 },
} as const;

/**
 * Both bounds measure the trimmed text in UTF-16 units, so one emoji may count as two. A blank
 * text fits only `resumo`, whose minimum is 0.
 */
export function cabeEm(limite: keyof typeof LIMITES_DA_ESCRITA, texto: string): boolean {
  const { length } = texto.trim();
  return length >= LIMITES_DA_ESCRITA[limite].min && length <= LIMITES_DA_ESCRITA[limite].max;
}

const ENDERECO_DA_CAPA_MAX = 1000;

/**
 * The pattern spans the whole string: https alone, a host character right after the slashes, and
 * no blank anywhere.
 */
export function capaServe(endereco: string): boolean {
  return endereco.length <= ENDERECO_DA_CAPA_MAX && /^https:\/\/[^\s/?#]\S*$/i.test(endereco);
}
