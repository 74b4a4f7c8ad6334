import { supabase } from '@/core/backend/supabase';
import { COLUNAS_TRANSFERENCIA } from '@/rules/wallet/dinheiro';

/** Null when the read fails: the screens then show estimates. */
export async function lerTransferencias(massagistaId: string) {
  const { data } = await supabase
    .from('booking_transfers')
    .select(COLUNAS_TRANSFERENCIA)
    .eq('massagista_id', massagistaId);
  return data;
}
