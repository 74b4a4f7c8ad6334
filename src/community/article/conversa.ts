import { JANELA_DE_EDICAO_MS } from '@/rules/community/salas';
import type { NoticiaComentarioPublico } from '../records';

/** The top-level comments, each with its replies, all in the order given. A deleted one leaves a null if it has any. */
export function emFios<C extends Pick<NoticiaComentarioPublico, 'id' | 'responde_a'>>(
  comentarios: readonly C[],
) {
  const fios = new Map<string, { id: string; topo: C | null; respostas: C[] }>();
  for (const c of comentarios) {
    const id = c.responde_a ?? c.id;
    const fio = fios.get(id) ?? { id, topo: null, respostas: [] };
    if (c.responde_a) fio.respostas.push(c);
    else fio.topo = c;
    fios.set(id, fio);
  }
  return [...fios.values()];
}

export function podeEditar(
  { meu, created_at }: Pick<NoticiaComentarioPublico, 'meu' | 'created_at'>,
  agora: number,
) {
  return meu && agora - Date.parse(created_at) < JANELA_DE_EDICAO_MS;
}
