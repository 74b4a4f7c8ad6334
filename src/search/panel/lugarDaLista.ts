import { clamp } from '@/rules/clamp';

const LARGURA = 236;
const ALTURA_MAX = 340;
const FOLGA = 6;
const MARGEM = { x: 12, y: 16 };

/** The corner and height of the control that opened the list, in window coordinates. */
export type Ancora = { x: number; y: number; h: number };

/** Under the anchor when it fits there, otherwise above it, and always inside the window. */
export function lugarDaLista({ x, y, h }: Ancora, janela: { width: number; height: number }) {
  const maxHeight = Math.min(ALTURA_MAX, janela.height / 2);
  const porBaixo = y + h + FOLGA;
  const cabe = porBaixo + maxHeight <= janela.height - MARGEM.y;
  return {
    top: cabe ? porBaixo : Math.max(MARGEM.y, y - FOLGA - maxHeight),
    left: clamp(x, MARGEM.x, janela.width - LARGURA - MARGEM.x),
    width: LARGURA,
    maxHeight,
  };
}
