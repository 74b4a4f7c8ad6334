/** The kinds of training document, from the highest tier of trust to the lowest. */
export const CERT_TYPES = ['terapeuta', 'ensino_superior', 'especializacao', 'dgert', 'formacao'] as const;
export type CertType = (typeof CERT_TYPES)[number];

export type CertStatus = 'pending' | 'verified' | 'rejected' | 'duplicado';
export type CorDoSelo = 'gold' | 'primary' | 'bronze';

export const SELOS: Record<CertType, { escalao: number; cor: CorDoSelo }> = {
  terapeuta: { escalao: 4, cor: 'gold' },
  ensino_superior: { escalao: 3, cor: 'primary' },
  especializacao: { escalao: 2, cor: 'primary' },
  dgert: { escalao: 2, cor: 'primary' },
  formacao: { escalao: 1, cor: 'bronze' },
};

export const CERTS_POR_ESCALAO: readonly CertType[] = ordenarSelos(CERT_TYPES);

const PRECEDENCIA: Record<CertStatus, number> = { pending: 3, verified: 2, rejected: 1, duplicado: 0 };

export function isCertType(value: unknown): value is CertType {
  return CERT_TYPES.some((type) => type === value);
}

/** Highest tier first. Equal tiers keep their order and unknown types go last. */
export function ordenarSelos<T extends string>(types: readonly T[]): T[] {
  const escalao = (type: string) => (isCertType(type) ? SELOS[type].escalao : 0);
  return [...types].sort((a, b) => escalao(b) - escalao(a));
}

/** Whether a document's status takes over its type's card from the one shown so far. */
export function mandaNoCartao(status: CertStatus, shown: CertStatus | null | undefined): boolean {
  return !shown || PRECEDENCIA[status] > PRECEDENCIA[shown];
}

/** The longest course that a certificate may state. */
export const MAXIMO_DE_HORAS = 5000;
