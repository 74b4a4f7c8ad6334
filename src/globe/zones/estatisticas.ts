import { compareText } from '@/rules/intl';
import { arredondar } from '@/rules/money/numero';
import { angulo, RAIO_DA_TERRA_KM } from '@/rules/places/esfera';
import type { LonLat } from '../globo';
import type { DadosDoGlobo, MassagistaNoGlobo } from './massagistaNoGlobo';
import { concelhoDoLugar, paisDoLugar } from './situar';
import { idsDasTerras, type Terras, type TesteDePonto, terrasComGente } from './terras';
import type { Zona } from './zona';
import { distritoDoConcelho } from './zonaEm';

const TERRAS_NO_PAINEL = 6;
const SERVICOS_DA_ZONA = 3;
const PERTO_ATE_KM = 1000;

export interface QuotaDeServico {
  slug: string;
  pct: number;
}

export type RegiaoDaTerra = { tipo: 'distrito' | 'pais'; nome: string } | { tipo: 'ram' | 'raa' };

export interface TerraDoPainel {
  i: number;
  nome: string;
  regiao: RegiaoDaTerra | null;
  pessoas: number;
  /** Equal counts share a rank: 1, 2, 2, 4. */
  posicao: number;
}

export interface EstatisticasDoPainel {
  terras: TerraDoPainel[];
  /** The places beyond the top ones; `pessoas` only when they all have the same count. */
  resto: { terras: number; pessoas: number | null } | null;
  servicos: QuotaDeServico[];
  /** Therapists per weekday, Monday first. Null while no agenda has been read. */
  agenda: number[] | null;
  pessoas: number;
  ids: string[];
  nTerras: number;
}

export interface Estatisticas {
  ids: string[];
  pessoas: number;
  livres: number;
  precoMedio: number | null;
  avaliacao: number | null;
  domicilio: number;
  espaco: number;
  servicos: QuotaDeServico[];
  agenda: number[] | null;
  /** For a zone with nobody: the nearest place with someone. */
  perto: { nome: string; km: number; terra: number } | null;
}

const soma = (numeros: number[]) => numeros.reduce((total, n) => total + n, 0);

function resumosDe(ids: readonly string[], dados: DadosDoGlobo): MassagistaNoGlobo[] {
  return ids.flatMap((id) => dados.get(id) ?? []);
}

function agendaDe(gente: MassagistaNoGlobo[]): number[] | null {
  const semanas = gente.flatMap(({ dias }) => dias ?? []);
  if (semanas.length < gente.length) return null;
  return Array.from({ length: 7 }, (_, dia) => semanas.filter((dias) => (dias >> dia) & 1).length);
}

function quotasDosServicos(ids: readonly string[], dados: DadosDoGlobo): QuotaDeServico[] {
  const contagem = new Map<string, number>();
  for (const { servicos } of resumosDe(ids, dados)) {
    for (const slug of new Set(servicos)) contagem.set(slug, (contagem.get(slug) ?? 0) + 1);
  }
  return [...contagem]
    .sort(([slugA, a], [slugB, b]) => b - a || compareText(slugA, slugB))
    .map(([slug, n]) => ({ slug, pct: Math.round((n * 100) / ids.length) }));
}

function regiaoDaTerra(terras: Terras, i: number): RegiaoDaTerra | null {
  const lon = terras.lon[i]!;
  const lat = terras.lat[i]!;
  const concelho = concelhoDoLugar(lon, lat);
  if (concelho?.props.d === 'RAM') return { tipo: 'ram' };
  if (concelho?.props.d === 'RAA') return { tipo: 'raa' };
  const nome = concelho ? distritoDoConcelho(concelho) : paisDoLugar(lon, lat)?.props.n;
  return nome ? { tipo: concelho ? 'distrito' : 'pais', nome } : null;
}

/** The first few places by count and then by name. Collating is too slow on a phone to sort them all. */
function maisCheias({ nome, pessoas }: Terras, lugares: readonly number[], quantas: number) {
  const { compare } = new Intl.Collator();
  const primeiras: number[] = [];
  const ordem = (a: number, b: number) => pessoas[b]! - pessoas[a]! || compare(nome[a]!, nome[b]!);
  for (const i of lugares) {
    let posicao = primeiras.length;
    while (posicao > 0 && ordem(i, primeiras[posicao - 1]!) < 0) posicao--;
    if (posicao < quantas) primeiras.splice(posicao, 0, i);
    if (primeiras.length > quantas) primeiras.pop();
  }
  return primeiras.map((i) => ({ i, nome: nome[i]!, pessoas: pessoas[i]! }));
}

/**
 * The figures of the bottom panel. The service shares are taken over `idsSemServico`, those who
 * pass every filter but the service, so that choosing a service does not make it 100 %.
 */
export function estatisticasDoPainel(
  terras: Terras,
  noPais: TesteDePonto | null | undefined,
  dados: DadosDoGlobo,
  idsSemServico: readonly string[],
): EstatisticasDoPainel {
  const lugares = terrasComGente(terras, noPais);
  const ordenadas = maisCheias(terras, lugares, TERRAS_NO_PAINEL + 1);
  const seguinte = ordenadas[TERRAS_NO_PAINEL]?.pessoas;
  const comum = seguinte && lugares.every((i) => terras.pessoas[i]! >= seguinte) ? seguinte : null;
  const ids = idsDasTerras(terras, lugares);

  return {
    terras: ordenadas.slice(0, TERRAS_NO_PAINEL).map((terra) => ({
      ...terra,
      regiao: regiaoDaTerra(terras, terra.i),
      posicao: 1 + ordenadas.findIndex(({ pessoas }) => pessoas === terra.pessoas),
    })),
    resto: seguinte ? { terras: lugares.length - TERRAS_NO_PAINEL, pessoas: comum } : null,
    servicos: quotasDosServicos(idsSemServico, dados),
    agenda: agendaDe(resumosDe(ids, dados)),
    pessoas: ids.length,
    ids,
    nTerras: lugares.length,
  };
}

function maisPerto({ lon, lat }: LonLat, terras: Terras): Estatisticas['perto'] {
  let perto: Estatisticas['perto'] = null;
  for (const terra of terrasComGente(terras)) {
    const km = RAIO_DA_TERRA_KM * angulo(lon, lat, terras.lon[terra]!, terras.lat[terra]!);
    if (perto ? km < perto.km : km <= PERTO_ATE_KM) perto = { nome: terras.nome[terra]!, km, terra };
  }
  return perto;
}

function avaliacaoDe(gente: MassagistaNoGlobo[]): number | null {
  let pontos = 0;
  let total = 0;
  for (const { rating, reviews } of gente) {
    if (rating === null || reviews <= 0) continue;
    pontos += rating * reviews;
    total += reviews;
  }
  return total > 0 ? arredondar(pontos / total, 1) : null;
}

export function estatisticas(zona: Zona, terras: Terras, dados: DadosDoGlobo): Estatisticas {
  const ids = idsDasTerras(terras, zona.terras);
  const gente = resumosDe(ids, dados);
  const precos = gente.flatMap(({ preco }) => preco ?? []);
  const quantosEm = (onde: MassagistaNoGlobo['modo']) =>
    gente.filter(({ modo }) => modo === onde || modo === 'ambos').length;

  return {
    ids,
    pessoas: ids.length,
    livres: gente.filter(({ livre }) => livre).length,
    precoMedio: precos.length > 0 ? Math.round(soma(precos) / precos.length) : null,
    avaliacao: avaliacaoDe(gente),
    domicilio: quantosEm('domicilio'),
    espaco: quantosEm('espaco'),
    servicos: quotasDosServicos(ids, dados).slice(0, SERVICOS_DA_ZONA),
    agenda: agendaDe(gente),
    perto: ids.length === 0 ? maisPerto(zona, terras) : null,
  };
}
