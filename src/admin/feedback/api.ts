import type { Intention } from '@/core/backend/intentions';
import { enviar, ler } from '../kit/api';
import type { AdminFeedbackPostRequest, AdminFeedbackReply } from './replies';
import { MOCK_FEEDBACK } from './samples';

export const lerFeedback = () => ler<AdminFeedbackReply>('feedback', { items: MOCK_FEEDBACK });

export async function enviarEstado(intencao: Intention, pedido: AdminFeedbackPostRequest) {
  const resposta = await enviar('feedback', intencao, pedido, { allowEmpty: true });
  if (resposta.ok) return 'feito';
  return resposta.httpStatus === 404 ? 'naoExiste' : 'falhou';
}
