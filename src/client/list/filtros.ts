import type { Coordenada } from '@/client/search/geo';
import { type CertType, isCertType } from '@/rules/certificates/selos';
import { mesmaZona } from '@/rules/places/textoDaZona';
import type { Gender } from '@/rules/records/massagista';
import { isServiceSlug, type ServiceSlug } from '@/rules/services/catalogue';

export type OrdemDaProcura = 'distancia' | 'rating' | 'preco_asc' | 'preco_desc';

export type ParametrosDaLista = {
  vez?: string;
  zona?: string;
  ids?: string;
  /** The ids, when they are too many for the query. */
  '#'?: string;
  servico?: string;
  cert?: string;
};

export type FiltrosDaLista = {
  /** The applied zone, which is not what stands in the field until that is submitted. */
  zona: string;
  /** The therapists that the globe counted. */
  ids: string[] | null;
  servico: ServiceSlug | null;
  cert: CertType | null;
  genero: Gender | null;
  precoMin: string;
  precoMax: string;
  ordem: OrdemDaProcura;
  /** Where the client was on asking for the nearest therapists. */
  pontoPedido: Coordenada | null;
};

/** What clearing resets; the zone, the ids and the point stay. */
export const SEM_FILTROS = {
  servico: null,
  cert: null,
  genero: null,
  precoMin: '',
  precoMax: '',
  ordem: 'distancia',
} as const;

// A parameter repeated in the address arrives as an array.
const texto = (parametro: unknown) => (typeof parametro === 'string' ? parametro : '');

export function filtrosIniciais({
  zona,
  '#': muitos,
  ids = muitos,
  servico,
  cert,
}: ParametrosDaLista): FiltrosDaLista {
  const lista = texto(ids).split(',').filter(Boolean);
  return {
    ...SEM_FILTROS,
    zona: texto(zona).trim(),
    ids: lista.length > 0 ? lista : null,
    servico: isServiceSlug(servico) ? servico : null,
    cert: isCertType(cert) ? cert : null,
    pontoPedido: null,
  };
}

export function comZonaSubmetida(filtros: FiltrosDaLista, zona: string): FiltrosDaLista {
  return {
    ...filtros,
    zona,
    ids: mesmaZona(zona, filtros.zona) ? filtros.ids : null,
    pontoPedido: lugarPedido(zona) ? null : filtros.pontoPedido,
  };
}

/** What the app's languages call the country in which every therapist works. */
const PORTUGAL = ['Portugal', 'Portogallo', 'Portugalia', 'Португалия', '葡萄牙', 'ポルトガル', 'البرتغال'];

/** The zone, if it is a place to look around: all of Portugal leaves no one out, and nobody is in its middle. */
export const lugarPedido = (zona: string) => (PORTUGAL.some((nome) => mesmaZona(nome, zona)) ? '' : zona);

/** The point that distances are measured from. Without one, the load looks the zone up. */
export function pontoDeReferencia(
  { pontoPedido, zona }: FiltrosDaLista,
  aparelho: { nome: string | null; coord: Coordenada | null },
): Coordenada | null {
  if (pontoPedido) return pontoPedido;
  const lugar = lugarPedido(zona);
  return !lugar || mesmaZona(lugar, aparelho.nome ?? '') ? aparelho.coord : null;
}

/** How many of the panel's filters are set. */
export function filtrosNoPainel({ cert, precoMin, precoMax, ordem }: FiltrosDaLista): number {
  return [cert, precoMin || precoMax, ordem !== 'distancia'].filter(Boolean).length;
}

/** Whether anything but the zone leaves therapists out. */
export function temFiltros({ servico, cert, genero, precoMin, precoMax, ids }: FiltrosDaLista): boolean {
  return !!(servico || cert || genero || precoMin || precoMax || ids);
}
