/*
 * Sample with issuing off and a history of 1 + 2 = 3 credits.
 */
import type { AdminCreditosReply } from './replies';

export const MOCK_CREDITOS: AdminCreditosReply = {
  enabled: false,
  recent: [],
  historico: { total: 3, porEstado: { available: 1, redeemed: 2 } },
};
