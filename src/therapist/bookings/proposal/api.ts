import { postJson } from '@/core/backend/postJson';
import type {
  PropostaCriarReply,
  PropostaCriarRequest,
  PropostaProcurarReply,
  PropostaProcurarRequest,
} from './requests';

const PATH = '/api/app/proposta';

export const procurarCliente = (codigo: string) =>
  postJson<PropostaProcurarReply>(PATH, { acao: 'procurar', codigo } satisfies PropostaProcurarRequest);

export const criarProposta = (pedido: Omit<PropostaCriarRequest, 'acao'>) =>
  postJson<PropostaCriarReply>(PATH, { acao: 'criar', ...pedido });
