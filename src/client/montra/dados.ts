import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import type { CertType } from '@/rules/certificates/selos';
import type { JanelaSemanal } from '@/rules/records/availability';
import type {
  Formacao,
  MassagistaReviewPublico,
  MassagistaService,
  ServiceMode,
} from '@/rules/records/massagista';
import type { ServiceSlug } from '@/rules/services/catalogue';

/** Everything that a therapist's page is drawn from. What is null for want of an answer claims nothing. */
export type DadosDaMontra = {
  /** Without it the pass seal is not read. */
  massagistaId: string | null;
  name: string;
  /** A bucket path or a full address. */
  avatar: string | null;
  zone: string | null;
  gender: string | null;
  accepts_gender: AcceptsGender | null;
  formacoes: Formacao[] | null;
  headline: string | null;
  bio: string | null;
  experience: string | null;
  priceFrom: number | null;
  priceMax: number | null;
  minPriceDuration: number | null;
  travelFee: number | null;
  verifiedCerts: CertType[];
  /** Addresses, in display order. */
  gallery: string[] | null;
  services: MassagistaService[];
  /** Shown only while there are no priced options. */
  servicesTypes: ServiceSlug[] | null;
  reviews: MassagistaReviewPublico[] | null;
  totalFeitas: number;
  avgRating: number | null;
  reviewCount: number | null;
  recommendPct: number | null;
  recommendCount: number | null;
  createdAt: string | null;
  serviceMode: ServiceMode | null;
  identityVerified: boolean;
  availability: JanelaSemanal[] | null;
  onBookService?: (service: ServiceSlug, durationMin: number) => void;
};

export type BlocoDaMontra = 'galeria' | 'topo' | 'sobre' | 'servicos' | 'horario';

/** With `onEdit`, a block takes its edit form. */
export type MontraProps = { d: DadosDaMontra; onEdit?: (bloco: BlocoDaMontra) => void };
