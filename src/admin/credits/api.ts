/*
 * Reads the issued credits and posts a new one, both under 'creditos'; a post also takes the
 * caller's intention.
 */
import type { Intention } from '@/core/backend/intentions';
import { enviar, ler } from '../kit/api';
import type { AdminCreditosPostReply, AdminCreditosPostRequest } from './replies';
import { MOCK_CREDITOS } from './samples';

export const lerCreditosEmitidos = () => ler('creditos', MOCK_CREDITOS);

export const emitirCredito = (intencao: Intention, pedido: AdminCreditosPostRequest) =>
  enviar<AdminCreditosPostReply>('creditos', intencao, pedido);
