import { logFault } from '@/core/failures';
import { LINHA_REPETIDA } from './codigosDeErro';
import type { Intention } from './intentions';
import type { Reply } from './reply';

/** How a write ended. It is `unknown` when neither a reply nor a look at what is stored could tell. */
export type Outcome = 'done' | 'failed' | 'unknown';

type Query = PromiseLike<{ data?: unknown; error: { code: string } | null; status: number }>;

/**
 * How a write to the database ended. One that is sent again after a lost reply finds its row there, or is refused because
 * there is nothing left to do: `stored` then gives a row if the work is done.
 */
export async function outcomeOf(write: Query, stored?: () => Query): Promise<Outcome> {
  const { error, status } = await write;
  if (!error || error.code === LINHA_REPETIDA) return 'done';
  logFault('write', error);
  const found = await stored?.();
  if (found && !found.error) return found.data ? 'done' : 'failed';
  return status === 0 || status >= 500 ? 'unknown' : 'failed';
}

/** The same for a new row whose id is the intention's key. */
export async function addOnce(intention: Intention, insert: Query): Promise<Outcome> {
  const outcome = await outcomeOf(insert);
  if (outcome !== 'unknown') intention.end();
  return outcome;
}

/**
 * For the web API, where a repetition gets the first answer: asks what is stored when there was none, or when the record
 * was not in the state for it, as after an older try or a change made on another device.
 */
export async function orStored<Fields>(
  reply: Reply<Fields>,
  stored: () => PromiseLike<{ data: Fields | null; error: unknown }>,
): Promise<Reply<Fields>> {
  if (reply.ok || (reply.error && reply.error !== 'estado')) return reply;
  const { data, error } = await stored();
  if (data) return { ...data, ok: true };
  return error ? reply : { ...reply, error: 'estado' };
}

export function outcomeOfReply(reply: Reply): Outcome {
  if (reply.ok) return 'done';
  return reply.error ? 'failed' : 'unknown';
}
