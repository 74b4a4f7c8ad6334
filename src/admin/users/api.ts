/*
 * Reads the accounts and sends the admin's actions on them, both through the admin kit and to the
 * same `utilizadores` path.
 */
import type { Intention } from '@/core/backend/intentions';
import { enviar, ler } from '../kit/api';
import type {
  AdminUtilizadoresPostReply,
  AdminUtilizadoresPostRequest,
  AdminUtilizadoresReply,
} from './replies';
import { MOCK_PORTAS, MOCK_UTILIZADORES } from './samples';

/**
 * `consulta` is appended as it stands, so it must bring its own "?" and be encoded already. Left
 * empty, it asks for the whole list.
 */
export const lerUtilizadores = (consulta = '') =>
  ler<AdminUtilizadoresReply>(`utilizadores${consulta}`, {
    users: MOCK_UTILIZADORES,
    portas: MOCK_PORTAS,
    falhas: [],
    truncado: false,
  });

export const agirNaConta = (intencao: Intention, pedido: AdminUtilizadoresPostRequest) =>
  enviar<AdminUtilizadoresPostReply>('utilizadores', intencao, pedido, { allowEmpty: true });
