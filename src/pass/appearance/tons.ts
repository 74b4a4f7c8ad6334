import type { ThemeTokens } from '@/ui/theme/tokens';
import { METAIS, type Metal } from './metais';

type TomDeMetal = 'platina' | 'diamante';

/** The colour of a frame's ring or a skin's border: one of two metals, or a theme colour. */
export type Tom = TomDeMetal | 'primary' | 'accent' | 'bronze' | 'gold' | 'muted' | 'line';

const eMetal = (tom: string): tom is TomDeMetal => tom === 'platina' || tom === 'diamante';

export function metalDoTom(tom: string): Metal | null {
  return eMetal(tom) ? METAIS[tom] : null;
}

export function tomMedio(tom: Tom, tokens: ThemeTokens): string {
  return eMetal(tom) ? METAIS[tom].medio : tokens[tom];
}

/** A metal's dark tone; a theme colour has only the one. */
export function tomEscuro(tom: Tom, tokens: ThemeTokens): string {
  return eMetal(tom) ? METAIS[tom].escuro : tokens[tom];
}
