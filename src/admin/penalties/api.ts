import type { Intention } from '@/core/backend/intentions';
import type { Reply } from '@/core/backend/reply';
import { SAMPLES } from '@/core/settings';
import { enviar, ler } from '../kit/api';
import type { AdminPenalizacoesPostReply, AdminPenalizacoesPostRequest } from './replies';
import { MOCK_PENALIZACOES } from './samples';

export const lerPenalizacoes = async () => (await ler('penalizacoes', { items: MOCK_PENALIZACOES })).items;

export async function enviarResolucao(
  intencao: Intention,
  pedido: AdminPenalizacoesPostRequest,
): Promise<Reply<AdminPenalizacoesPostReply, AdminPenalizacoesPostReply>> {
  return SAMPLES ? { ok: true } : enviar('penalizacoes', intencao, pedido);
}
