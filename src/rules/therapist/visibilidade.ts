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

export function alcancavelPorLink(c: CondicoesDeVisibilidade): boolean {
  return c.kycAprovado && c.temCertificadoVerificado && !c.desativada && !c.emPausa;
}

export function apareceNaProcura(c: CondicoesDeVisibilidade): boolean {
  return alcancavelPorLink(c) && c.discoverable;
}

/** @public */
export function podeSerMarcado(c: CondicoesDeVisibilidade): boolean {
  return apareceNaProcura(c) && c.temServicos && c.temDisponibilidade;
}

/** @public */
export function podeSerPago(c: CondicoesDeVisibilidade): boolean {
  return podeSerMarcado(c) && c.pagamentosLigados;
}

/** Deactivation has no item: a caller that needs to name it adds its own. */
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
