import { misturar } from '@/ui/theme/color';

// A character with its marks. An Arabic word stays whole: a phone would not join letters of separate runs.
const TROCO = /[\u0600-\u06ff]+|.\p{M}*/gsu;

/** Cuts a text into the smallest runs that can each take a colour, from one colour to the other. */
export function trocosEmGradiente(texto: string, de: string, ate: string) {
  const trocos = [...texto.matchAll(TROCO)];
  const passos = Math.max(1, trocos.length - 1);
  return trocos.map((troco, i) => ({
    inicio: troco.index,
    texto: troco[0],
    cor: misturar(de, ate, i / passos),
  }));
}
