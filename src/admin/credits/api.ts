import type { Intention } from '@/core/backend/intentions';
import { enviar, ler } from '../kit/api';
import type { AdminCreditosPostReply, AdminCreditosPostRequest } from './replies';
import { MOCK_CREDITOS } from './samples';

export const lerCreditosEmitidos = () => ler('creditos', MOCK_CREDITOS);

/** The new credit's code, if one was issued. */
export async function emitirCredito(intencao: Intention, pedido: AdminCreditosPostRequest) {
  const resposta = await enviar<AdminCreditosPostReply>('creditos', intencao, pedido);
  return resposta.ok ? resposta.code : undefined;
}
