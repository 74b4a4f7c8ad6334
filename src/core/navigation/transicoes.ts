import { SLIDE_IN } from '@/platform/display/slide';

/** Screen options of every stack. */
export const PILHA = {
  headerShown: false,
  animation: SLIDE_IN,
  animationDuration: 300,
} as const;

/** Screen options shared by the two tab navigators. */
export const SEPARADORES = { animation: 'fade' } as const;

export const ENTRADA_DURACAO = 240;
export const ENTRADA_PASSO = 35;
/** From this position on children enter together, so a long screen is never slow to fill. */
export const ENTRADA_TRAVA = 6;

/** How long, in milliseconds, the child at `posicao` waits before it enters the screen. */
export function atrasoDoFilho(posicao: number): number {
  return Math.min(posicao, ENTRADA_TRAVA) * ENTRADA_PASSO;
}
