import { postJson } from '@/core/backend/postJson';
import type { ComunidadeArtigosPostReply, ComunidadeArtigosPostRequest } from '../requests';

export const publicarArtigo = (pedido: ComunidadeArtigosPostRequest): Promise<ComunidadeArtigosPostReply> =>
  postJson('/api/app/comunidade/artigos', pedido);
