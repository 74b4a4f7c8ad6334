/*
 * Turns a therapist's own rows into the shapes other screens ask for. Two column lists fix which
 * fields the row types carry, and `Conta` bundles the profile with services, weekly hours and
 * certificates. From one `Conta`, `entradaDaConta` works out the onboarding state,
 * `visibilidadeDe` builds the visibility conditions on top of it, and `montraPropria` lays out the
 * public page. Open bookings go separately through `contarAbertas`, which needs the current time.
 * The functions here change none of their input and read no clock.
 */
import type { DadosDaMontra } from '@/client/montra/dados';
import { type EstadoDaMarcacao, estadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import type { CertStatus, CertType } from '@/rules/certificates/selos';
import { numero } from '@/rules/money/numero';
import type { JanelaSemanal } from '@/rules/records/availability';
import type { Booking } from '@/rules/records/booking';
import type { ColumnsOf, Row } from '@/rules/records/database';
import type { MassagistaService } from '@/rules/records/massagista';
import type { EstadoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import type { CondicoesDeVisibilidade } from '@/rules/therapist/visibilidade';

/**
 * `Perfil` is typed from this literal through `typeof`, so it has to stay a plain constant:
 * annotated as `string`, it would lose the column names. A column added here also needs a value in
 * `CONTA_VAZIA`.
 */
export const COLUNAS_DO_PERFIL =
  'full_name, headline, bio, experience, zone, gender, avatar_url, travel_fee_eur, created_at, kyc_status, service_mode, stripe_onboarded, slug, discoverable, payout_option, comissao_bps, deactivated_at, accepts_gender, sentinel_on, sentinel_on_since';
export const COLUNAS_DAS_ABERTAS =
  'id, status, payment_status, starts_at, duration_min, service, price_eur, travel_fee_eur, location, release_requested_at, resposta_ate, comissao_bps, kind, created_at';

type Perfil = Row<'profiles', ColumnsOf<typeof COLUNAS_DO_PERFIL>>;
/** Null only in the empty account. */
type PorSaber =
  'travel_fee_eur' | 'created_at' | 'kyc_status' | 'service_mode' | 'comissao_bps' | 'accepts_gender';

/**
 * The six `PorSaber` columns gain null on top of their row type; the other columns keep theirs.
 * Code that takes a `Conta` must therefore cope with, say, a null `kyc_status`.
 */
export type PerfilProprio = Omit<Perfil, PorSaber> & { [C in PorSaber]: Perfil[C] | null };

/** A therapist's own rows: what the home page, the dashboard and the preview all start from. */
export type Conta = {
  perfil: PerfilProprio;
  services: MassagistaService[];
  availability: JanelaSemanal[];
  certificados: { type: CertType; status: CertStatus }[];
};

/** A booking that is requested or accepted. */
export type MarcacaoAberta = Pick<Booking, ColumnsOf<typeof COLUNAS_DAS_ABERTAS>>;

/**
 * The two counts the attention strip needs. `contarAbertas` returns these and one more, so its
 * result fits here as it is.
 */
export type ContagensDaConta = { porResponder: number; porConfirmar: number };

export const CONTA_VAZIA: Conta = {
  perfil: {
    full_name: null,
    headline: null,
    bio: null,
    experience: null,
    zone: null,
    gender: null,
    avatar_url: null,
    travel_fee_eur: null,
    created_at: null,
    kyc_status: null,
    service_mode: null,
    stripe_onboarded: false,
    slug: null,
    discoverable: false,
    payout_option: 'standard',
    comissao_bps: null,
    deactivated_at: null,
    accepts_gender: null,
    sentinel_on: false,
    sentinel_on_since: null,
  },
  services: [],
  availability: [],
  certificados: [],
};

/**
 * `cert` and `certEmAnalise` are independent: one verified and one pending certificate set both.
 * Empty lists give false for the certificates, the menu and the hours.
 */
export function entradaDaConta({ perfil, services, availability, certificados }: Conta): EstadoDaEntrada {
  return {
    kycStatus: perfil.kyc_status,
    cert: certificados.some(({ status }) => status === 'verified'),
    certEmAnalise: certificados.some(({ status }) => status === 'pending'),
    temMenu: services.length > 0,
    temHorario: availability.length > 0,
    stripe: perfil.stripe_onboarded,
  };
}

/**
 * Takes certificate, menu and hours from `entradaDaConta`, so onboarding and visibility can't
 * disagree on them. A null `kyc_status` counts as not approved, and a pause is the value 'fechado'
 * in `accepts_gender`, not a column of its own.
 */
export function visibilidadeDe(conta: Conta): CondicoesDeVisibilidade {
  const { perfil } = conta;
  const { cert, temMenu, temHorario } = entradaDaConta(conta);
  return {
    kycAprovado: perfil.kyc_status === 'approved',
    temCertificadoVerificado: cert,
    discoverable: perfil.discoverable,
    desativada: Boolean(perfil.deactivated_at),
    emPausa: perfil.accepts_gender === 'fechado',
    temServicos: temMenu,
    temDisponibilidade: temHorario,
    pagamentosLigados: perfil.stripe_onboarded,
  };
}

export function contarAbertas(abertas: readonly MarcacaoAberta[], nowMs: number) {
  // Each state is worked out once, against the same `nowMs`, and then counted three times.
  // Bookings in another state are in no count, so the three may add up to less than the list.
  const estados = abertas.map((marcacao) => estadoDaMarcacao(marcacao, nowMs));
  const quantas = (estado: EstadoDaMarcacao) => estados.filter((outro) => outro === estado).length;
  return {
    porResponder: quantas('porResponder'),
    porConfirmar: quantas('porConfirmar'),
    aguardaPagamento: quantas('aguardaPagamento'),
  };
}

export type ExtrasDaMontra = Pick<DadosDaMontra, 'massagistaId' | 'gallery' | 'reviews' | 'totalFeitas'>;

/** The page as the therapist's own rows give it. Seals and ratings come only from the public view. */
export function montraPropria(conta: Conta, extras: ExtrasDaMontra): DadosDaMontra {
  const { perfil } = conta;
  // Sorted on a copy, because `sort` works in place and would reorder the caller's account. Prices
  // 60, 45 and 90 give `priceFrom` 45 and `priceMax` 90; `minPriceDuration` is the length of the
  // 45 service, not the shortest one. With no services all three are null.
  const services = [...conta.services].sort((a, b) => a.price_eur - b.price_eur);
  const travelFee = numero(perfil.travel_fee_eur);
  // A travel fee of 0 goes out as null. `reviewCount` is the length of the reviews passed in, so
  // an empty list gives 0 and a missing one null.
  return {
    ...extras,
    name: perfil.full_name ?? '',
    avatar: perfil.avatar_url,
    zone: perfil.zone,
    gender: perfil.gender,
    accepts_gender: perfil.accepts_gender,
    headline: perfil.headline,
    bio: perfil.bio,
    experience: perfil.experience,
    createdAt: perfil.created_at,
    serviceMode: perfil.service_mode,
    identityVerified: perfil.kyc_status === 'approved',
    services,
    servicesTypes: [...new Set(services.map(({ service }) => service))],
    priceFrom: services[0]?.price_eur ?? null,
    priceMax: services.at(-1)?.price_eur ?? null,
    minPriceDuration: services[0]?.duration_min ?? null,
    travelFee: travelFee > 0 ? travelFee : null,
    availability: conta.availability,
    verifiedCerts: [],
    formacoes: [],
    avgRating: null,
    reviewCount: extras.reviews?.length ?? null,
    recommendPct: null,
    recommendCount: 0,
  };
}
