import { type EstatisticasDoPainel, estatisticasDoPainel } from '@/globe/zones/estatisticas';
import {
  type DadosDoGlobo,
  type FiltroDeDisponibilidade,
  passaNosFiltros,
} from '@/globe/zones/massagistaNoGlobo';
import { emPais } from '@/globe/zones/paises';
import type { PontoNoGlobo, Terras } from '@/globe/zones/terras';
import { CERT_TYPES, type CertType } from '@/rules/certificates/selos';
import { compareText } from '@/rules/intl';
import { isServiceSlug, type ServiceSlug } from '@/rules/services/catalogue';

export type Disponibilidade = NonNullable<FiltroDeDisponibilidade>;

export interface Filtros {
  servico: ServiceSlug | null;
  cert: CertType | null;
  /** Null while there is no agenda to filter by. */
  disp: FiltroDeDisponibilidade;
}

/** Everyone on the globe, before any filter. */
export interface Gente {
  pontos: readonly PontoNoGlobo[];
  dados: DadosDoGlobo;
}

const idsDe = (pontos: readonly PontoNoGlobo[]) => [...new Set(pontos.map((ponto) => ponto.massagista_id))];

export function filtrarPontos({ pontos, dados }: Gente, { servico, cert, disp }: Filtros): PontoNoGlobo[] {
  return pontos.filter((ponto) => passaNosFiltros(dados.get(ponto.massagista_id), servico, disp, cert));
}

/** What the chips offer: the services, most offered first, and the certificates that someone holds. */
export function ofertaDoGlobo({ pontos, dados }: Gente): { servicos: ServiceSlug[]; certs: CertType[] } {
  const massagistas = idsDe(pontos).flatMap((id) => dados.get(id) ?? []);
  const contagem = new Map<ServiceSlug, number>();
  for (const { servicos } of massagistas) {
    for (const slug of new Set(servicos.filter(isServiceSlug)))
      contagem.set(slug, (contagem.get(slug) ?? 0) + 1);
  }
  return {
    servicos: [...contagem]
      .sort(([slugA, a], [slugB, b]) => b - a || compareText(slugA, slugB))
      .map(([slug]) => slug),
    certs: CERT_TYPES.filter((tipo) => massagistas.some(({ certs }) => certs.includes(tipo))),
  };
}

/** The panel's figures for the whole globe, or for one country. */
export function contarPainel(
  gente: Gente,
  terras: Terras,
  filtros: Filtros,
  pais: string | null,
): EstatisticasDoPainel {
  const noPais = pais ? (lon: number, lat: number) => emPais(lon, lat, pais) : null;
  const semServico = filtrarPontos(gente, { ...filtros, servico: null });
  const ids = idsDe(noPais ? semServico.filter(({ lng, lat }) => noPais(lng, lat)) : semServico);
  return estatisticasDoPainel(terras, noPais, gente.dados, ids);
}
