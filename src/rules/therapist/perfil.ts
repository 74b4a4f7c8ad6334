import type { CalendarTheme, ServiceMode } from '@/rules/records/massagista';

/** The longest text of each field, here and on the server. */
export const LIMITES_DO_PERFIL = {
  name: 80,
  headline: 80,
  bio: 600,
  experience: 600,
  space_address: 300,
} as const;
export const MAX_ZONA = 80;

export const MODOS = ['espaco', 'domicilio', 'ambos'] as const satisfies ServiceMode[];

export const TEMA_SLUGS = ['sereno', 'noite', 'areia', 'folha'] as const satisfies CalendarTheme[];
