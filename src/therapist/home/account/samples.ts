import { INES } from '@/marketplace/demo/massagistas';
import { demoReviews } from '@/marketplace/demo/perfil';
import { MENU_PROPRIO, PERFIL_PROPRIO } from '@/marketplace/demo/propria';
import type { MassagistaPorLink } from '@/rules/records/massagista';
import { ymdLocal } from '@/rules/time/calendario';
import { DAY_MS } from '@/rules/time/units';
import { demoMarcacoes } from '@/therapist/bookings/list/samples';
import { HORARIO_DE_AMOSTRA } from '@/therapist/profile/availability/samples';
import { CONTA_VAZIA, type Conta, type ExtrasDaMontra, type MarcacaoAberta } from './conta';

export const CONTA_NOVA: Conta = {
  ...CONTA_VAZIA,
  perfil: {
    ...CONTA_VAZIA.perfil,
    full_name: PERFIL_PROPRIO.full_name,
    kyc_status: 'not_started',
    discoverable: true,
  },
};

/** Verified, in the search and ready to be paid. */
export function contaDeAmostra(): Conta {
  return {
    perfil: {
      ...CONTA_NOVA.perfil,
      ...PERFIL_PROPRIO,
      kyc_status: 'approved',
      stripe_onboarded: true,
    },
    services: MENU_PROPRIO,
    availability: HORARIO_DE_AMOSTRA,
    certificados: [{ type: 'dgert', status: 'verified' }],
  };
}

export const POR_LINK_DE_AMOSTRA: MassagistaPorLink = {
  ...INES,
  ...PERFIL_PROPRIO,
  services: ['relaxamento', 'terapeutica'],
  price_eur: 55,
  price_max: 150,
  min_price_duration: 60,
  verified_certs: ['dgert'],
  avg_rating: 4.8,
  review_count: 9,
  recommend_pct: 95,
  recommend_count: 9,
};

export const SEM_EXTRAS: ExtrasDaMontra = { massagistaId: null, gallery: [], reviews: [], totalFeitas: 0 };

export const extrasDeAmostra = (): ExtrasDaMontra => ({
  ...SEM_EXTRAS,
  reviews: demoReviews(INES.id),
  totalFeitas: 12,
});

/** A paid session at 15:00, so many days from the device's today. */
export function marcacaoDeAmostra(dias: number, mudancas?: Partial<MarcacaoAberta>): MarcacaoAberta {
  return {
    id: `amostra-${dias}`,
    status: 'accepted',
    payment_status: 'paid',
    starts_at: `${ymdLocal(new Date(Date.now() + dias * DAY_MS))}T15:00:00.000Z`,
    duration_min: 60,
    service: 'relaxamento',
    price_eur: 55,
    travel_fee_eur: 0,
    location: 'espaco-massagista',
    release_requested_at: null,
    kind: 'normal',
    created_at: new Date().toISOString(),
    resposta_ate: null,
    comissao_bps: null,
    ...mudancas,
  };
}

/** Those of the bookings list. */
export const abertasDeAmostra = (): MarcacaoAberta[] =>
  demoMarcacoes().rows.filter(({ status }) => status === 'pending' || status === 'accepted');
