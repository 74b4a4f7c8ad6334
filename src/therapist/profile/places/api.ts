import { apiFetch } from '@/core/backend/apiFetch';
import { logFault } from '@/core/failures';
import type { Lugar, LugaresReply } from './lugar';

/** A refusal finds nothing. Null when no usable answer came. */
export async function procurarLugares(consulta: string): Promise<Lugar[] | null> {
  try {
    const response = await apiFetch(`/api/lugares?q=${encodeURIComponent(consulta)}`);
    const reply: LugaresReply = response.ok ? await response.json() : {};
    return reply.lugares ?? [];
  } catch (error) {
    logFault('lugares', error);
    return null;
  }
}
