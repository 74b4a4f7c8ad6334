import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { demoMarcar } from '@/marketplace/demo/marcacoes';
import type { BookingCreateReply, BookingCreateRequest } from '@/rules/records/bookingApi';
import type { DadosDaMarcacao } from './pedido';

export async function lerDadosDaMarcacao(id: string): Promise<DadosDaMarcacao> {
  if (DEMO) return demoMarcar(id);
  const [services, windows, busyList, m] = await Promise.all([
    supabase
      .from('massagista_services_publicos')
      .select('service, price_eur, duration_min')
      .eq('massagista_id', id)
      .order('price_eur')
      .throwOnError(),
    supabase
      .from('disponibilidade_publica')
      .select('weekday, start_time, end_time')
      .eq('massagista_id', id)
      .throwOnError(),
    supabase.from('slots_ocupados').select('starts_at, duration_min').eq('massagista_id', id).throwOnError(),
    supabase
      .from('massagistas_por_link')
      .select('full_name, avatar_url, zone, travel_fee_eur, service_mode, calendar_theme')
      .eq('id', id)
      .maybeSingle()
      .throwOnError(),
  ]);
  return { services: services.data, windows: windows.data, busyList: busyList.data, m: m.data };
}

async function lerPrazo(bookingId: string): Promise<number | null> {
  const { data } = await supabase.from('bookings').select('resposta_ate').eq('id', bookingId).maybeSingle();
  const prazoMs = Date.parse(data?.resposta_ate ?? '');
  return Number.isFinite(prazoMs) ? prazoMs : null;
}

/** `prazoMs` is the deadline that the server set for the answer, when it could be read back. */
type ResultadoDoPedido = { ok: true; prazoMs: number | null } | { ok: false; error: string | undefined };

/** Never rejects. */
export async function pedirMarcacao(pedido: BookingCreateRequest): Promise<ResultadoDoPedido> {
  if (DEMO) return { ok: true, prazoMs: null };
  const reply = await postJson<BookingCreateReply>('/api/app/booking/create', pedido);
  if (!reply.ok) return reply;
  return { ok: true, prazoMs: reply.bookingId ? await lerPrazo(reply.bookingId) : null };
}
