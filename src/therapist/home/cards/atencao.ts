/*
 * Decides what the attention strip says, where it leads and with which icon. The checks run in
 * order of urgency and the first match wins: identity, then a missing certificate, then bookings.
 */
import type { Translator } from '@/core/i18n/translator';
import type { KycStatus } from '@/rules/records/massagista';
import { areaPessoal } from '@/therapist/profile/rotas';
import type { ContagensDaConta } from '../account/conta';

/** Null while not known, which asks nothing of the therapist. */
export type PortasDaConta = { kycStatus: KycStatus | null; temCertificado: boolean | null };

export const PORTAS_POR_SABER: PortasDaConta = { kycStatus: null, temCertificado: null };

/** The one thing that most needs the therapist now, or null. */
export function atencaoDe(
  t: Translator<'massagistaHome'>,
  { kycStatus, temCertificado }: PortasDaConta,
  { porResponder, porConfirmar }: ContagensDaConta,
) {
  if (kycStatus === 'not_started' || kycStatus === 'expired') {
    const texto = t(kycStatus === 'expired' ? 'attention.kycExpirado' : 'attention.kycFalta');
    return {
      icone: 'identidade',
      texto,
      accao: t('attention.kycAccao'),
      destino: areaPessoal('kyc'),
    } as const;
  }
  // Compared with false on purpose, as null means not yet read. The certificate is asked for only
  // once identity is approved.
  if (kycStatus === 'approved' && temCertificado === false) {
    return {
      icone: 'escudo',
      texto: t('attention.certificadoFalta'),
      accao: t('attention.certificadoAccao'),
      destino: areaPessoal('certificados'),
    } as const;
  }

  // Gives a list of one text or none, so a zero count leaves no gap in the joined sentence. The
  // key ends in 'One' for exactly 1 and in 'Other' above that.
  const parte = (chave: 'porResponder' | 'porRealizar', count: number) =>
    count > 0 ? [t(`attention.${chave}${count === 1 ? 'One' : 'Other'}`, { count })] : [];
  // With 2 to answer and 1 to confirm, this joins `porResponderOther` and `porRealizarOne` with
  // the translated "and". With both at 0 it is an empty string, and the strip has nothing to say.
  const lista = [...parte('porResponder', porResponder), ...parte('porRealizar', porConfirmar)].join(
    t('attention.e'),
  );
  if (!lista) return null;
  return {
    icone: 'sino',
    texto: t('attention.tens', { lista }),
    accao: t('ver'),
    destino: '/massagista/marcacoes',
  } as const;
}
