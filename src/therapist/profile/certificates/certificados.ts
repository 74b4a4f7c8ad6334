import {
  comecaComoPdf,
  formatoAceite,
  MAX_CERT_BYTES,
  podeTentarConverter,
  tipoReal,
} from '@/rules/certificates/ficheiros';
import { CERT_TYPES, type CertStatus, type CertType, mandaNoCartao } from '@/rules/certificates/selos';
import type { Row } from '@/rules/records/database';

export type RejectionReason = NonNullable<Certification['rejection_reason']>;

/** What a therapist reads of their own rows of `certifications`. */
export type Certification = Row<
  'certifications',
  'type' | 'status' | 'document_path' | 'rejection_reason' | 'rejection_note'
>;

export type CertSubmittedRequest = { type: CertType };

export type RecusaDoCertificado = { motivo: RejectionReason | null; nota: string | null };

type PorTipo<T> = Partial<Record<CertType, T>>;

export type Certificados = {
  /** The state that each card shows. A verified type with a newer document under review is "pending". */
  certs: PorTipo<Exclude<CertStatus, 'duplicado'>>;
  certPaths: PorTipo<string>;
  verificados: PorTipo<true>;
  recusas: PorTipo<RecusaDoCertificado>;
};

/** A type can have several rows: this leaves one state for each. */
export function dobrarCertificados(rows: readonly Certification[]): Certificados {
  const { certs, certPaths, verificados, recusas }: Certificados = {
    certs: {},
    certPaths: {},
    verificados: {},
    recusas: {},
  };
  for (const { type, status, document_path, rejection_reason, rejection_note } of rows) {
    if (status === 'duplicado') continue;
    if (status === 'verified') verificados[type] = true;
    if (!mandaNoCartao(status, certs[type])) continue;

    certs[type] = status;
    if (document_path) certPaths[type] = document_path;
    if (status === 'rejected') recusas[type] = { motivo: rejection_reason, nota: rejection_note };
    else delete recusas[type];
  }
  return { certs, certPaths, verificados, recusas };
}

/** One document is enough: once one is verified or under review, the untried types are put away. */
export function ordenarCartoes({ certs, verificados }: Certificados) {
  const comEstado = (estado?: CertStatus) =>
    CERT_TYPES.filter((type) => !verificados[type] && certs[type] === estado);
  const aContar = [...CERT_TYPES.filter((type) => verificados[type]), ...comEstado('pending')];
  const enviados = [...aContar, ...comEstado('rejected')];
  const porEnviar = comEstado(undefined);

  return aContar.length > 0
    ? { temDocumento: true, aVista: enviados, recolhidos: porEnviar }
    : { temDocumento: false, aVista: [...enviados, ...porEnviar], recolhidos: [] };
}

const NOME_DE_IMAGEM = /\.(jpe?g|png|webp|hei[cf]|hif|avif|jxl|gif|bmp|tiff?|dng)$/i;

/** Why a picked file cannot be sent, if it cannot. An unknown size passes. */
export async function problemaDoFicheiro(
  { name, mimeType, size }: { name: string; mimeType: string; size: number | null },
  ler: () => Promise<Uint8Array>,
) {
  const tipo = tipoReal(name, mimeType);
  if (!formatoAceite(tipo)) return podeTentarConverter(tipo) ? 'formato' : 'type';
  if ((size ?? 0) > MAX_CERT_BYTES) return 'size';
  // A file that comes without a type is taken for a PDF.
  if (tipo !== 'application/pdf' || comecaComoPdf(await ler())) return null;
  return NOME_DE_IMAGEM.test(name) ? 'formato' : 'type';
}
