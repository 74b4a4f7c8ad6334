import { supabase } from '@/core/backend/supabase';
import { MOTIVO_MAX } from '@/rules/money/ledger';

/** False when the penalty was applied or contested already, or the backend is out of reach. */
export async function contestarPenalizacao(id: string, motivo: string): Promise<boolean> {
  const { error } = await supabase.rpc('contest_ledger_penalty', {
    p_ledger_id: id,
    p_reason: motivo.trim().slice(0, MOTIVO_MAX) || null,
  });
  return !error;
}
