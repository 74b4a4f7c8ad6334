import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import type { ComunidadeTopicosReply, ComunidadeTopicosRequest } from '../requests';

export const publicarTopico = (
  intencao: Intention,
  pedido: ComunidadeTopicosRequest,
): Promise<ComunidadeTopicosReply> => postJson('/api/app/comunidade/topicos', intencao, pedido);
