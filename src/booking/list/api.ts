import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { demoMarcacoesCliente } from '@/marketplace/demo/marcacoes';
import { COLUNAS, type DadosDasMarcacoes, type Linha, type Origem } from './marcacao';

/** The copy of the health form shared with one booking. */
type BookingAnamnese = { booking_id: string };

export async function lerMarcacoes(clienteId: string | undefined): Promise<DadosDasMarcacoes> {
  if (DEMO) return { ...demoMarcacoesCliente(), fichas: [] };
  if (!clienteId) return { rows: [], kinds: [], fichas: [] };

  const [rows, kinds, fichas] = await Promise.all([
    supabase
      .from('bookings_detalhe')
      .select(COLUNAS.join())
      .eq('cliente_id', clienteId)
      .order('starts_at', { ascending: false })
      .throwOnError()
      .overrideTypes<Linha[], { merge: false }>(),
    supabase
      .from('bookings')
      .select('id, kind, created_at, group_id')
      .eq('cliente_id', clienteId)
      .throwOnError()
      .overrideTypes<Origem[], { merge: false }>(),
    // The list is worth showing without these, so their failure is let pass.
    supabase
      .from('booking_anamnese')
      .select('booking_id')
      .is('purged_at', null)
      .overrideTypes<BookingAnamnese[], { merge: false }>(),
  ]);
  return { rows: rows.data, kinds: kinds.data, fichas: (fichas.data ?? []).map((ficha) => ficha.booking_id) };
}

export async function retirarFicha(bookingIds: string[]): Promise<boolean> {
  const { error } = await supabase.from('booking_anamnese').delete().in('booking_id', bookingIds);
  return !error;
}
