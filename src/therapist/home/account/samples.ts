/*
 * Sample accounts, page extras and open bookings, built from the marketplace demo data in the same
 * shapes as real rows.
 */
import { PROPRIA } from '@/marketplace/demo/massagistas';
import { demoPerfil } from '@/marketplace/demo/perfil';
import { HORARIO_PROPRIO, MENU_PROPRIO, PERFIL_PROPRIO } from '@/marketplace/demo/propria';
import { demoMarcacoes } from '@/therapist/bookings/list/samples';
import { CONTA_VAZIA, type Conta, type ExtrasDaMontra, type MarcacaoAberta } from './conta';

/**
 * `perfil` is spread again because the outer spread would otherwise be replaced whole, losing the
 * empty defaults.
 */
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
  // Order matters in `perfil`: the demo profile overrides the new account, and the last two fields
  // override both, so the sample stays approved and payable whatever the demo profile holds.
  return {
    perfil: {
      ...CONTA_NOVA.perfil,
      ...PERFIL_PROPRIO,
      kyc_status: 'approved',
      stripe_onboarded: true,
    },
    services: MENU_PROPRIO,
    availability: HORARIO_PROPRIO,
    certificados: [{ type: 'dgert', status: 'verified' }],
  };
}

export const SEM_EXTRAS: ExtrasDaMontra = { massagistaId: null, gallery: [], reviews: [], totalFeitas: 0 };

/**
 * The id comes from the same demo therapist as the gallery and reviews, so they belong together.
 */
export function extrasDeAmostra(): ExtrasDaMontra {
  const { gallery, reviews, totalFeitas } = demoPerfil(PROPRIA.id);
  return { massagistaId: PROPRIA.id, gallery, reviews, totalFeitas };
}

/** Those of the bookings list. */
export const abertasDeAmostra = (): MarcacaoAberta[] =>
  demoMarcacoes().rows.filter(({ status }) => status === 'pending' || status === 'accepted');
