/** Where a therapist stands in the onboarding, in order. */
export const DEGRAUS = ['kyc', 'expirado', 'certificado', 'pagamento', 'pronto'] as const;
export type Degrau = (typeof DEGRAUS)[number];

export type PortaDoFunil = { degrau: Degrau; nome: string; pessoas: number };
