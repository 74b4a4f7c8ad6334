import type { CalendarTheme } from '@/rules/records/massagista';
import { TEMA_SLUGS } from '@/rules/therapist/perfil';
import type { ThemeTokens } from '@/ui/theme/tokens';

export type TemaDoCalendario = {
  slug: CalendarTheme;
  /** The paper's colours along its diagonal. */
  gradiente: readonly (keyof ThemeTokens)[];
  imagem: boolean;
  /** Dark enough for light text. */
  textoClaro: boolean;
};

export const TEMAS: readonly [TemaDoCalendario, ...TemaDoCalendario[]] = [
  { slug: 'sereno', gradiente: ['primaryTint', 'surface', 'bronzeTint'], imagem: false, textoClaro: false },
  { slug: 'noite', gradiente: ['primaryInk', 'primary'], imagem: false, textoClaro: true },
  { slug: 'areia', gradiente: ['bronzeTint', 'surface'], imagem: false, textoClaro: false },
  { slug: 'folha', gradiente: ['accentTint', 'primaryTint', 'surface'], imagem: false, textoClaro: false },
];

export const TEMA_PADRAO: CalendarTheme = 'sereno';

/** @public */
export function temaPorSlug(slug: string | null | undefined): TemaDoCalendario {
  return TEMAS.find((tema) => tema.slug === slug) ?? TEMAS[0];
}

/** @public */
export function isTemaValido(value: unknown): value is CalendarTheme {
  return TEMA_SLUGS.some((slug) => slug === value);
}

/** @public A path on the web host, for a theme that has a picture. */
export function temaImagemUrl(slug: CalendarTheme): string {
  return `/calendario/${slug}.jpg`;
}

/** A gradient has at least two stops. */
export type CoresDoPapel = readonly [string, string, ...string[]];

export function coresDoTema(slug: string | null | undefined, tokens: ThemeTokens): CoresDoPapel {
  const [primeira = tokens.surface, segunda = primeira, ...outras] = temaPorSlug(slug).gradiente.map(
    (token) => tokens[token],
  );
  return [primeira, segunda, ...outras];
}
