import type { Tom, TomDeMetal } from '@/rules/pass/molduras';
import type { PeleItem } from '@/rules/pass/peles';
import type { ThemeTokens } from '@/ui/theme/tokens';
import { METAIS, type Metal } from './metais';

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

/** The fill and border of a bubble that wears the skin. */
export function estiloDaPele({ fundo, borda, bordaForte }: PeleItem, tokens: ThemeTokens) {
  return {
    backgroundColor: tokens[fundo],
    borderColor: tomEscuro(borda, tokens),
    borderWidth: bordaForte ? 2 : 1,
  };
}
