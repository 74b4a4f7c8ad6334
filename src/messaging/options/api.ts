import { LINHA_REPETIDA } from '@/core/backend/codigosDeErro';
import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import type { Row } from '@/rules/records/database';
import { DETALHES_MAX, type Report, type ReportReason, type ReportSubmittedRequest } from '../records';

export type Block = Row<'blocks', 'blocker_id' | 'blocked_id'>;

/** A block that cannot be read counts as none: the server enforces it anyway. */
export async function lerBloqueio(block: Block): Promise<boolean> {
  const { data } = await supabase.from('blocks').select('blocked_id').match(block).maybeSingle();
  return data !== null;
}

export async function guardarBloqueio(block: Block, bloquear: boolean): Promise<boolean> {
  if (DEMO) return true;
  const blocks = supabase.from('blocks');
  const { error } = await (bloquear ? blocks.insert(block) : blocks.delete().match(block));
  return !error || error.code === LINHA_REPETIDA;
}

export async function denunciar(bookingId: string, reason: ReportReason, details: string): Promise<boolean> {
  if (DEMO) return true;
  const report: Report = {
    booking_id: bookingId,
    reason,
    details: details.trim().slice(0, DETALHES_MAX) || null,
  };
  const { error } = await supabase.from('reports').insert(report);
  if (!error && reason === 'seguranca') {
    void postJson('/api/app/report/submitted', newIntention(), {
      bookingId,
      reason,
    } satisfies ReportSubmittedRequest);
  }
  return !error;
}
