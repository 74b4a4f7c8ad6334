const PALAVRAS_POR_MINUTO = 200;
const TITULO_MAXIMO = 60;
/** A cut at a space nearer the start than this share of the length would waste too much of it. */
const CORTE_MINIMO = 0.6;

type Texto = string | null | undefined;

export type BlocoDoCorpo = { t: 'entrada' | 'titulo' | 'paragrafo'; texto: string };

export function minutosDeLeitura(texto: Texto): number {
  const palavras = texto?.match(/\S+/g)?.length ?? 0;
  return Math.max(1, Math.round(palavras / PALAVRAS_POR_MINUTO));
}

const pareceTitulo = (texto: string) => texto.length <= TITULO_MAXIMO && !/[.!?:;]$|\n/.test(texto);

/** Articles are plain text: blank lines part the blocks, and a short one with no closing stop is a heading. */
export function blocosDoCorpo(corpo: Texto): BlocoDoCorpo[] {
  return (corpo ?? '')
    .split(/\n{2,}/)
    .map((texto) => texto.trim())
    .filter(Boolean)
    .map((texto, i) => {
      if (i === 0) return { t: 'entrada', texto };
      return { t: pareceTitulo(texto) ? 'titulo' : 'paragrafo', texto };
    });
}

export function resumoAutomatico(texto: Texto, max = 160): string {
  const corrido = (texto ?? '').replace(/\s+/g, ' ').trim();
  if (corrido.length <= max) return corrido;
  const corte = corrido.slice(0, max);
  const espaco = corte.lastIndexOf(' ');
  return `${(espaco > max * CORTE_MINIMO ? corte.slice(0, espaco) : corte).trimEnd()}…`;
}
