import { enviar, ler } from '../kit/api';
import type { AdminCreditosPostReply, AdminCreditosPostRequest } from './replies';
import { MOCK_CREDITOS } from './samples';

export const lerCreditos = () => ler('creditos', MOCK_CREDITOS);

/** The new credit's code, if one was issued. */
export async function emitirCredito(pedido: AdminCreditosPostRequest) {
  const { aceite, corpo } = await enviar<AdminCreditosPostReply>('creditos', pedido);
  return aceite && corpo.ok === true ? corpo.code : undefined;
}
