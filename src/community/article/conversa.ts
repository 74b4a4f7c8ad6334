import { JANELA_DE_EDICAO_MS } from '@/rules/community/salas';
import type { NoticiaComentarioPublico } from '../records';

/** The top-level comments, each with its replies, all in the order given. */
export function emFios<C extends Pick<NoticiaComentarioPublico, 'id' | 'responde_a'>>(
  comentarios: readonly C[],
) {
  return comentarios
    .filter(({ responde_a }) => !responde_a)
    .map((topo) => ({ topo, respostas: comentarios.filter(({ responde_a }) => responde_a === topo.id) }));
}

export function podeEditar(
  { meu, created_at }: Pick<NoticiaComentarioPublico, 'meu' | 'created_at'>,
  agora: number,
) {
  return meu && agora - Date.parse(created_at) < JANELA_DE_EDICAO_MS;
}
