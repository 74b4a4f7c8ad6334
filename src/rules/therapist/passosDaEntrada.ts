import type { KycStatus } from '@/rules/records/massagista';

export type EstadoDaEntrada = {
  kycStatus: KycStatus | null;
  /** At least one certificate is verified. */
  cert: boolean;
  certEmAnalise: boolean;
  /** At least one priced service exists. */
  temMenu: boolean;
  temHorario: boolean;
  /** The payout account is ready. */
  stripe: boolean;
};

export type IdDoPasso = 'kyc' | 'cert' | 'marcar' | 'stripe';
export type EstadoDoPasso = 'feito' | 'analise' | 'porFazer';
export type PassoDaEntrada = { id: IdDoPasso; estado: EstadoDoPasso };

export type ResumoDaEntrada = {
  passos: PassoDaEntrada[];
  /** The first step still to do; null when the rest are done or under review. */
  proximo: IdDoPasso | null;
  /** Steps under review count as missing. */
  faltam: number;
  /** Where the third step leads. */
  marcarVai: 'horario' | 'menu';
  /** Missing payouts alone do not keep the card up. */
  mostrar: boolean;
};

function passo(id: IdDoPasso, feito: boolean, emAnalise = false): PassoDaEntrada {
  if (feito) return { id, estado: 'feito' };
  return { id, estado: emAnalise ? 'analise' : 'porFazer' };
}

/** The four things that a new therapist does before clients can find, book and pay them. */
export function passosDaEntrada(estado: EstadoDaEntrada): ResumoDaEntrada {
  const passos = [
    passo('kyc', estado.kycStatus === 'approved', estado.kycStatus === 'pending'),
    passo('cert', estado.cert, estado.certEmAnalise),
    passo('marcar', estado.temMenu && estado.temHorario),
    passo('stripe', estado.stripe),
  ];
  const emFalta = passos.filter((item) => item.estado !== 'feito');
  return {
    passos,
    proximo: emFalta.find((item) => item.estado === 'porFazer')?.id ?? null,
    faltam: emFalta.length,
    marcarVai: estado.temMenu ? 'horario' : 'menu',
    mostrar: emFalta.some((item) => item.id !== 'stripe'),
  };
}
