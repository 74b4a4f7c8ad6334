import { WEB_PREVIEW } from '@/core/settings';
import { enviar, ler, type Resposta } from '../kit/api';
import type { AdminPenalizacoesPostReply, AdminPenalizacoesPostRequest } from './replies';
import { MOCK_PENALIZACOES } from './samples';

export const lerPenalizacoes = async () => (await ler('penalizacoes', { items: MOCK_PENALIZACOES })).items;

export async function enviarResolucao(
  pedido: AdminPenalizacoesPostRequest,
): Promise<Resposta<AdminPenalizacoesPostReply>> {
  return WEB_PREVIEW ? { status: 200, aceite: true, corpo: { ok: true } } : enviar('penalizacoes', pedido);
}
