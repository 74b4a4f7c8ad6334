import type { Translator } from '@/core/i18n/translator';
import type { EstatisticasDoPainel } from '@/globe/zones/estatisticas';
import type { ResumoDoGlobo } from '@/globe/zones/resumoDoGlobo';
import type { Regiao } from '../mode/regiao';

/** The panel's headline. Only Portugal is counted in municipalities. */
export interface Contagem {
  pessoas: number;
  terras: number;
  concelhos?: { c: number; total: number };
}

/** Null while the figures that the region needs are missing. */
export function contagemDaRegiao(
  { modo, pais }: Regiao,
  resumo: ResumoDoGlobo | null,
  est: EstatisticasDoPainel | null,
): Contagem | null {
  if (modo === 'pais' && pais !== 'PT') return est && { pessoas: est.pessoas, terras: est.nTerras };
  if (!resumo) return null;
  if (modo === 'mundo') return { pessoas: resumo.pessoas, terras: resumo.terras };
  return {
    pessoas: resumo.ptPessoas,
    terras: resumo.ptTerras,
    concelhos: { c: resumo.concelhos, total: resumo.totalConcelhos },
  };
}

export function fraseDaContagem(
  t: Translator<'globoProcura'>,
  { pessoas, terras, concelhos }: Contagem,
  paisVazio: boolean,
): string {
  if (pessoas === 0) return t(paisVazio ? 'paisVazio' : 'ninguem');
  return concelhos ? t('linhaPortugal', { t: terras, ...concelhos }) : t('linhaMundo', { t: terras });
}
