import type { ForaDaProcura } from './sentences/portas';

/** The app's reading of the conditions by which the backend decides what clients see. */
export type CondicoesDeVisibilidade = {
  kycAprovado: boolean;
  temCertificadoVerificado: boolean;
  discoverable: boolean;
  desativada: boolean;
  emPausa: boolean;
  temServicos: boolean;
  temDisponibilidade: boolean;
  pagamentosLigados: boolean;
};

export type CondicaoEmFalta =
  'kyc' | 'certificado' | 'escondido' | 'pausa' | 'servicos' | 'disponibilidade' | 'pagamentos';

export type Impedimento = 'kyc' | 'certificado' | 'pausa' | 'desativada';

/** What keeps every client from reaching the therapist. */
export function oQueImpede(
  c: Pick<CondicoesDeVisibilidade, 'kycAprovado' | 'temCertificadoVerificado' | 'emPausa' | 'desativada'>,
): Impedimento[] {
  const falta: Impedimento[] = [];
  if (!c.kycAprovado) falta.push('kyc');
  if (!c.temCertificadoVerificado) falta.push('certificado');
  if (c.emPausa) falta.push('pausa');
  if (c.desativada) falta.push('desativada');
  return falta;
}

export function alcancavelPorLink(c: CondicoesDeVisibilidade): boolean {
  return oQueImpede(c).length === 0;
}

export function apareceNaProcura(c: CondicoesDeVisibilidade): boolean {
  return alcancavelPorLink(c) && c.discoverable;
}

/** What to settle first, for an account that is verified and still not in the search. */
export function motivoForaDaProcura(
  c: Pick<CondicoesDeVisibilidade, 'desativada' | 'emPausa' | 'discoverable'>,
): ForaDaProcura | null {
  if (c.desativada) return 'desativado';
  if (c.emPausa) return 'pausa';
  return c.discoverable ? null : 'escondido';
}

/** @public */
export function podeSerMarcado(c: CondicoesDeVisibilidade): boolean {
  return apareceNaProcura(c) && c.temServicos && c.temDisponibilidade;
}

/** @public */
export function podeSerPago(c: CondicoesDeVisibilidade): boolean {
  return podeSerMarcado(c) && c.pagamentosLigados;
}

/** @public Deactivation has no item. */
export function oQueFalta(c: CondicoesDeVisibilidade): CondicaoEmFalta[] {
  const falta: CondicaoEmFalta[] = [];
  if (!c.kycAprovado) falta.push('kyc');
  if (!c.temCertificadoVerificado) falta.push('certificado');
  if (!c.discoverable) falta.push('escondido');
  if (c.emPausa) falta.push('pausa');
  if (!c.temServicos) falta.push('servicos');
  if (!c.temDisponibilidade) falta.push('disponibilidade');
  if (!c.pagamentosLigados) falta.push('pagamentos');
  return falta;
}
