import { type Intention, newIntention } from '@/core/backend/intentions';
import { addOnce, gone, type Outcome, outcomeOf } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import type { Row } from '@/rules/records/database';
import { DETALHES_MAX, type Report, type ReportReason, type ReportSubmittedRequest } from '../records';

export type Block = Row<'blocks', 'blocker_id' | 'blocked_id'>;

const lerBloco = (block: Block) => supabase.from('blocks').select('blocked_id').match(block).maybeSingle();

export const lerBloqueio = async (block: Block) => (await lerBloco(block).throwOnError()).data !== null;

export async function guardarBloqueio(block: Block, bloquear: boolean): Promise<Outcome> {
  if (DEMO) return 'done';
  const blocks = supabase.from('blocks');
  const lido = () => lerBloco(block);
  return bloquear
    ? outcomeOf(blocks.insert(block), lido)
    : outcomeOf(blocks.delete().match(block), gone(lido));
}

export async function denunciar(
  intencao: Intention,
  bookingId: string,
  reason: ReportReason,
  details: string,
): Promise<Outcome> {
  if (DEMO) return 'done';
  const report: Report = {
    id: intencao.key,
    booking_id: bookingId,
    reason,
    details: details.trim().slice(0, DETALHES_MAX) || null,
  };
  const desfecho = await addOnce(intencao, supabase.from('reports').insert(report));
  if (desfecho === 'done' && reason === 'seguranca') {
    void postJson('/api/app/report/submitted', newIntention(), {
      bookingId,
      reason,
    } satisfies ReportSubmittedRequest);
  }
  return desfecho;
}
