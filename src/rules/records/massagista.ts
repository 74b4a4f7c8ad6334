import type { Row } from './database';

export type Gender = NonNullable<Row<'profiles'>['gender']>;
export type ServiceMode = Row<'profiles'>['service_mode'];
export type KycStatus = Row<'profiles'>['kyc_status'];
export type CalendarTheme = Row<'profiles'>['calendar_theme'];

export function isGender(value: unknown): value is Gender {
  return value === 'feminino' || value === 'masculino';
}

/**
 * Identity and at least one certificate are verified. `price_eur` is the lowest priced option. Pass
 * `avatar_url` through `avatarUrl` and `zone` through `zonaLegivel`.
 */
export type MassagistaPublico = Row<'massagistas_publicos'>;

export type Formacao = MassagistaPorLink['formacoes'][number];

/** Everything the public profile shows. */
export type MassagistaPorLink = Row<'massagistas_por_link'>;

/** One priced option, as in `massagista_services` and its public view. */
export type MassagistaService = Row<'massagista_services', 'service' | 'duration_min' | 'price_eur'>;

export type MassagistaReviewPublico = Row<'massagista_reviews_publicos'>;
