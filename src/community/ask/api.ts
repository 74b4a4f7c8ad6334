import { postJson } from '@/core/backend/postJson';
import type { ComunidadeTopicosReply, ComunidadeTopicosRequest } from '../requests';

export const publicarTopico = (pedido: ComunidadeTopicosRequest): Promise<ComunidadeTopicosReply> =>
  postJson('/api/app/comunidade/topicos', pedido);
