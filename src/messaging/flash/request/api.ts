import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import { broadcastFlashUpdate } from '../broadcastFlashUpdate';
import type { FlashPedidoReply, FlashPedidoRequest, SentinelaPublico } from '../records';
import type { MarcacaoDoPedido, PedidoDoCliente } from './pedidos';

type Leitura = { pedidos: PedidoDoCliente[]; sentinelas: SentinelaPublico[]; lidaEm: number };

async function lerMarcacoes(ids: string[]): Promise<MarcacaoDoPedido[]> {
  if (ids.length === 0) return [];
  const { data } = await supabase
    .from('bookings_detalhe')
    .select('id, massagista_nome, status, payment_status, location, created_at')
    .in('id', ids)
    .throwOnError();
  return data;
}

/** The client's requests with their bookings, and whoever is on watch, which alone may fail unnoticed. */
export async function lerOsMeusPedidos(userId: string | undefined): Promise<Leitura> {
  if (WEB_PREVIEW || !userId) return { pedidos: [], sentinelas: [], lidaEm: Date.now() };
  const [{ data: pedidos }, { data: sentinelas }] = await Promise.all([
    supabase
      .from('flash_requests')
      .select('id, zone, service, duration_min, location, status, created_at, expires_at, matched_booking_id')
      .eq('cliente_id', userId)
      .order('created_at', { ascending: false })
      .throwOnError(),
    supabase.from('sentinelas_publicos').select('id, full_name, zone, avg_rating').order('full_name'),
  ]);
  const marcacoes = await lerMarcacoes(pedidos.flatMap((pedido) => pedido.matched_booking_id ?? []));
  const porId = new Map(marcacoes.map((marcacao) => [marcacao.id, marcacao]));

  return {
    pedidos: pedidos.map((pedido) => ({ ...pedido, marcacao: porId.get(pedido.matched_booking_id ?? '') })),
    sentinelas: sentinelas ?? [],
    lidaEm: Date.now(),
  };
}

export function publicarPedido(request: FlashPedidoRequest): Promise<FlashPedidoReply> {
  return postJson('/api/app/flash/pedido', request);
}

/** Leaves alone a request that has been taken meanwhile. False when the write failed. */
export async function cancelarPedido(id: string, userId: string): Promise<boolean> {
  const { error } = await supabase
    .from('flash_requests')
    .update({ status: 'cancelled' })
    .match({ id, cliente_id: userId, status: 'open' });
  if (!error) await broadcastFlashUpdate();
  return !error;
}
