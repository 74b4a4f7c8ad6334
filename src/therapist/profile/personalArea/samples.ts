import { dobrarCertificados } from '../certificates/certificados';
import { type DadosDaAreaPessoal, PRECO_DE_EXEMPLO } from './dados';

const ACABADA_DE_CHEGAR: DadosDaAreaPessoal = {
  ...dobrarCertificados([]),
  status: {
    role: 'massagista',
    kyc_status: 'not_started',
    kyc_session_id: null,
    stripe_account_id: null,
    stripe_onboarded: false,
    payout_option: 'standard',
    discoverable: true,
    accepts_gender: 'todos',
    pais: null,
  },
  publico: { valor: 'todos', antes: null },
  desativada: false,
  canSwitch: true,
  priceForSim: PRECO_DE_EXEMPLO,
  temMenu: false,
  temHorario: false,
};

const PRONTA: DadosDaAreaPessoal = {
  ...ACABADA_DE_CHEGAR,
  ...dobrarCertificados([
    {
      type: 'dgert',
      status: 'verified',
      document_path: 'amostra/dgert.pdf',
      rejection_reason: null,
      rejection_note: null,
    },
    {
      type: 'formacao',
      status: 'rejected',
      document_path: 'amostra/formacao.jpg',
      rejection_reason: 'ilegivel',
      rejection_note: null,
    },
  ]),
  status: {
    ...ACABADA_DE_CHEGAR.status,
    kyc_status: 'approved',
    kyc_session_id: 'amostra',
    stripe_account_id: 'amostra',
    stripe_onboarded: true,
    pais: 'PT',
  },
  canSwitch: false,
  priceForSim: 60,
  temMenu: true,
  temHorario: true,
};

/** `demo` is the route's parameter of that name: "novo", "pausa", or anything else for a therapist at work. */
export function amostraDaAreaPessoal(demo: unknown): DadosDaAreaPessoal {
  if (demo === 'novo') return ACABADA_DE_CHEGAR;
  return demo === 'pausa' ? { ...PRONTA, publico: { valor: 'fechado', antes: 'feminino' } } : PRONTA;
}
