import type { Intention } from '@/core/backend/intentions';
import { getJson, postJson } from '@/core/backend/postJson';
import type { ReplyOptions } from '@/core/backend/reply';
import { SAMPLES } from '@/core/settings';

const RAIZ = '/api/app/admin';

/** Rejects on any failure. A preview build gets the sample instead. */
export async function ler<Campos>(caminho: string, amostra: Campos): Promise<Campos> {
  return SAMPLES ? amostra : getJson<Campos>(`${RAIZ}/${caminho}`);
}

/** Never rejects, and outlives a page that is being closed. A refusal may carry the same fields as a success. */
export function enviar<Campos = object>(
  caminho: string,
  intencao: Intention,
  pedido: object,
  opcoes?: ReplyOptions,
) {
  return postJson<Campos, Campos>(`${RAIZ}/${caminho}`, intencao, pedido, { ...opcoes, keepalive: true });
}
