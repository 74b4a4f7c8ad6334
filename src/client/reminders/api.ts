import { apiFetch } from '@/core/backend/apiFetch';
import { newIntention } from '@/core/backend/intentions';
import { ApiError } from '@/core/backend/reply';
import { SAMPLES } from '@/core/settings';
import type { LembretesPostRequest, LembretesReply } from '@/rules/client/lembretes';
import { guardarNaAmostra, lerAmostra } from './samples';

const CAMINHO = '/api/app/lembretes';

export async function lerLembretes(): Promise<LembretesReply> {
  if (SAMPLES) return lerAmostra();
  const response = await apiFetch(CAMINHO);
  if (!response.ok) throw new ApiError(CAMINHO, { httpStatus: response.status });
  return response.json();
}

async function guardar(pedido: LembretesPostRequest): Promise<boolean> {
  if (SAMPLES) return guardarNaAmostra(pedido);
  return (await apiFetch(CAMINHO, { intention: newIntention(), body: pedido })).ok;
}

/** False when the server refuses; rejects when it cannot be reached. */
export const guardarLembretesDoCliente = (ligado: boolean) => guardar({ ligado });

/** False when the server refuses; rejects when it cannot be reached. Null turns the reminders off. */
export const guardarSemanasDosLembretes = (semanas: number | null) => guardar({ semanas });
