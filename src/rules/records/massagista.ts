import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import type { CertType } from '@/rules/certificates/selos';
import type { ServiceSlug } from '@/rules/services/catalogue';

export type Gender = 'feminino' | 'masculino';
export type ServiceMode = 'espaco' | 'domicilio' | 'ambos';
export type KycStatus = 'not_started' | 'pending' | 'approved' | 'declined' | 'expired';
export type CalendarTheme = 'sereno' | 'noite' | 'areia' | 'folha';

export function isGender(value: unknown): value is Gender {
  return value === 'feminino' || value === 'masculino';
}

/** A row of `massagistas_publicos`: identity and at least one certificate are verified. */
export type MassagistaPublico = {
  id: string;
  slug: string | null;
  full_name: string | null;
  /** A bucket path or a full address: pass it through `avatarUrl`. */
  avatar_url: string | null;
  gender: Gender | null;
  /** As the therapist typed it: show it through `zonaLegivel`. */
  zone: string | null;
  /** The zone folded for search: no accents, lower case, single blanks. */
  zone_norm: string | null;
  headline: string | null;
  avg_rating: number | null;
  review_count: number;
  /** The lowest priced option; `min_price_duration` is that option's length. */
  price_eur: number | null;
  min_price_duration: number | null;
  services: ServiceSlug[];
  verified_certs: CertType[];
  service_mode: ServiceMode;
  indisponivel_de_momento: boolean;
};

export type Formacao = {
  course_name: string;
  issuer: string | null;
  hours: number | null;
  completed_on: string | null;
};

/** A row of `massagistas_por_link`: everything the public profile shows. */
export type MassagistaPorLink = MassagistaPublico & {
  bio: string | null;
  experience: string | null;
  accepts_gender: AcceptsGender;
  price_max: number | null;
  travel_fee_eur: number | null;
  calendar_theme: CalendarTheme | null;
  formacoes: Formacao[] | null;
  recommend_pct: number | null;
  recommend_count: number;
  created_at: string;
};

/** One priced option, as in `massagista_services` and its public view. */
export type MassagistaService = { service: ServiceSlug; duration_min: number; price_eur: number };

/** A row of `massagista_reviews_publicos`. */
export type MassagistaReviewPublico = {
  id: string;
  massagista_id: string;
  rating: number | null;
  recommend: boolean | null;
  comment: string | null;
  created_at: string;
  author_first_name: string | null;
};
