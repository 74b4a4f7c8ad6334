import type { DadosDaMontra } from '@/client/montra/dados';
import type { JanelaSemanal } from '@/rules/records/availability';
import type {
  MassagistaPorLink,
  MassagistaReviewPublico,
  MassagistaService,
} from '@/rules/records/massagista';

export type DadosDoPerfil = {
  m: MassagistaPorLink | null;
  services: MassagistaService[];
  gallery: string[] | null;
  reviews: MassagistaReviewPublico[] | null;
  totalFeitas: number;
  isFav: boolean | null;
  availability: JanelaSemanal[];
};

export function montraDoPerfil(m: MassagistaPorLink, perfil: DadosDoPerfil, name: string): DadosDaMontra {
  return {
    massagistaId: m.id,
    name,
    avatar: m.avatar_url,
    zone: m.zone,
    gender: m.gender,
    accepts_gender: m.accepts_gender,
    formacoes: m.formacoes,
    headline: m.headline,
    bio: m.bio,
    experience: m.experience,
    priceFrom: m.price_eur,
    priceMax: m.price_max,
    minPriceDuration: m.min_price_duration,
    travelFee: m.travel_fee_eur,
    verifiedCerts: m.verified_certs ?? [],
    servicesTypes: m.services,
    avgRating: m.avg_rating,
    reviewCount: m.review_count,
    recommendPct: m.recommend_pct,
    recommendCount: m.recommend_count,
    createdAt: m.created_at,
    serviceMode: m.service_mode,
    gallery: perfil.gallery,
    services: perfil.services,
    reviews: perfil.reviews,
    totalFeitas: perfil.totalFeitas,
    availability: perfil.availability,
    // The view lists nobody else.
    identityVerified: true,
  };
}
