import { JANELA_DE_EDICAO_MS } from '@/rules/community/salas';
import type { NoticiaComentarioPublico } from '../records';

/** The top-level comments, each with its replies, all in the order given. */
export function emFios<C extends Pick<NoticiaComentarioPublico, 'id' | 'responde_a'>>(
  comentarios: readonly C[],
) {
  const fios = new Map<string, { id: string; topo: C; respostas: C[] }>();
  for (const c of comentarios) if (!c.responde_a) fios.set(c.id, { id: c.id, topo: c, respostas: [] });
  for (const c of comentarios) if (c.responde_a) fios.get(c.responde_a)?.respostas.push(c);
  return [...fios.values()];
}

export function podeEditar(
  { meu, created_at }: Pick<NoticiaComentarioPublico, 'meu' | 'created_at'>,
  agora: number,
) {
  return meu && agora - Date.parse(created_at) < JANELA_DE_EDICAO_MS;
}
