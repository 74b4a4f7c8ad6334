import type { KycStatus } from '@/rules/records/massagista';

// The sentences of this folder are for the administration, which is in Portuguese only.

/** The three gates of the onboarding. A gate that is done is said to be closed. */
export const PASSOS_ORDEM = ['kyc', 'cert', 'stripe'] as const;
export type Porta = (typeof PASSOS_ORDEM)[number];

export const PASSO_CURTO: Record<Porta, string> = {
  kyc: 'Identidade',
  cert: 'Formação',
  stripe: 'Pagamentos',
};

export type ForaDaProcura = 'pausa' | 'escondido' | 'desativado';

export type EstadoDasPortas = Record<Porta, boolean> & {
  temMenu: boolean;
  temAgenda: boolean;
  kycStatus: KycStatus | null;
  /** Null when the user's row does not say. */
  naProcura: boolean | null;
  foraDaProcura: ForaDaProcura | null;
};

export function portasEmFalta(estado: EstadoDasPortas): Porta[] {
  return PASSOS_ORDEM.filter((porta) => !estado[porta]);
}

export function nomeDaPorta(porta: Porta): string {
  return PASSO_CURTO[porta].toLowerCase();
}

/** "x", "x e y", "x, y e z". */
export function enumerar(palavras: readonly string[]): string {
  return [palavras.slice(0, -1).join(', '), palavras.at(-1)].filter(Boolean).join(' e ');
}
