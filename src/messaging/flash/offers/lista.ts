import { fimDoPedidoMs } from '@/rules/flash/timing';
import type { FlashRequestSentinela, Pedido } from '../records';

export type Carga = {
  requests: FlashRequestSentinela[];
  /** The therapist's menu, by `chaveDoPreco`. */
  precos: Record<string, number>;
  travelFee: number;
};

export type PedidoEscolhido = Pedido & { preco: number; deslocacao: number };

export const chaveDoPreco = ({ service, duration_min }: Pick<Pedido, 'service' | 'duration_min'>) =>
  `${service}|${duration_min}`;

/** The cards on screen lag behind the latest load, so that none moves under a finger about to accept. */
export type ListaDeOfertas = {
  carga: Carga | null;
  mostrados: FlashRequestSentinela[];
  /** The next load that lands replaces the cards, whatever they are. */
  forcada: boolean;
  /** When the latest load landed, and after each of its requests even if the phone's clock is slow. */
  lidaEm: number;
};

export const LISTA_INICIAL: ListaDeOfertas = { carga: null, mostrados: [], forcada: false, lidaEm: 0 };

export const naCarga = (carga: Carga | null, { id }: Pedido) =>
  !!carga?.requests.some((lido) => lido.id === id);

export const aindaDisponivel = (carga: Carga | null, pedido: Pedido, agora: number) =>
  naCarga(carga, pedido) && agora < fimDoPedidoMs(pedido.created_at);

export function comACarga(
  { mostrados, forcada }: ListaDeOfertas,
  carga: Carga,
  agora: number,
): ListaDeOfertas {
  const ficam = !forcada && mostrados.some((pedido) => aindaDisponivel(carga, pedido, agora));
  const lidaEm = Math.max(agora, ...carga.requests.map((pedido) => Date.parse(pedido.created_at)));
  return { carga, mostrados: ficam ? mostrados : carga.requests, forcada: false, lidaEm };
}

export const comOsNovos = (lista: ListaDeOfertas): ListaDeOfertas => ({
  ...lista,
  mostrados: lista.carga?.requests ?? [],
});

export function contarNovos({ carga, mostrados }: ListaDeOfertas): number {
  return carga?.requests.filter(({ id }) => !mostrados.some((pedido) => pedido.id === id)).length ?? 0;
}
