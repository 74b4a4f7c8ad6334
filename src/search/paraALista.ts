// What the globe hands over to the search list.
import type { ParametrosDaLista } from '@/client/list/filtros';
import { ouNada } from '@/globe/diagnostico';
import type { ResumoDoGlobo } from '@/globe/zones/resumoDoGlobo';
import { zonaDoPaisIso } from '@/globe/zones/zonaEm';
import type { Regiao } from './mode/regiao';

/** Beyond this many, a server would refuse the address when the page is reloaded. */
const MAX_IDS_NA_QUERY = 200;

export type PedidoALista = Partial<Record<'zona' | 'ids' | 'servico' | 'cert', string | null>>;

/** A new `vez` starts the list afresh. Too many ids go in the fragment, which no server is sent. */
export function parametrosDaLista(
  { zona, ids, servico, cert }: PedidoALista,
  agora: number,
): ParametrosDaLista {
  const chave = String(ids).split(',').length > MAX_IDS_NA_QUERY ? '#' : 'ids';
  const preenchidos = Object.entries({ zona, [chave]: ids, servico, cert }).filter(([, valor]) => valor);
  return { vez: String(agora), ...Object.fromEntries(preenchidos) };
}

/** Everyone that the panel counts, under the name of their country when they share one. */
export function pedidoDoPainel(
  ids: readonly string[],
  { modo, pais }: Regiao,
  resumo: Pick<ResumoDoGlobo, 'pessoas' | 'ptPessoas'> | null,
): PedidoALista {
  const soEmPortugal = resumo && resumo.pessoas > 0 && resumo.ptPessoas === resumo.pessoas;
  const codigo = modo === 'pais' ? pais : soEmPortugal && 'PT';
  return { zona: codigo ? ouNada(() => zonaDoPaisIso(codigo, null))?.nome : null, ids: ids.join(',') };
}
