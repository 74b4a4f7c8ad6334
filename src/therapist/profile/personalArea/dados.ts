import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import type { EstadoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import type { Certificados } from '../certificates/certificados';
import type { OnboardingStatusReply } from '../onboarding/replies';

/** The price of the payout examples for a therapist without services. */
export const PRECO_DE_EXEMPLO = 55;

export type DadosDaAreaPessoal = Certificados & {
  status: OnboardingStatusReply;
  publico: { valor: AcceptsGender | null; antes: AcceptsGender | null };
  desativada: boolean;
  /** The account may still become a client's. */
  canSwitch: boolean;
  /** The therapist's lowest price. */
  priceForSim: number;
  temMenu: boolean;
  temHorario: boolean;
};

export function entradaDe({
  status,
  verificados,
  certs,
  temMenu,
  temHorario,
}: DadosDaAreaPessoal): EstadoDaEntrada {
  return {
    kycStatus: status.kyc_status,
    cert: Object.keys(verificados).length > 0,
    certEmAnalise: Object.values(certs).includes('pending'),
    temMenu,
    temHorario,
    stripe: status.stripe_onboarded,
  };
}
