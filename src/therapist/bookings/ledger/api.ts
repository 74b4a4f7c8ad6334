import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { MOTIVO_MAX } from '@/rules/money/ledger';

/** Fails when the penalty was applied or decided already. */
export function contestarPenalizacao(id: string, motivo: string): Promise<Outcome> {
  const p_reason = motivo.trim().slice(0, MOTIVO_MAX) || null;
  const ajustes = supabase.from('massagista_ledger').select('id').eq('id', id);
  return outcomeOf(supabase.rpc('contest_ledger_penalty', { p_ledger_id: id, p_reason }), () =>
    ajustes.not('contested_at', 'is', null).maybeSingle(),
  );
}
