import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import type { ComunidadeArtigosPostReply, ComunidadeArtigosPostRequest } from '../requests';

export const publicarArtigo = (
  intencao: Intention,
  pedido: ComunidadeArtigosPostRequest,
): Promise<ComunidadeArtigosPostReply> => postJson('/api/app/comunidade/artigos', intencao, pedido);
