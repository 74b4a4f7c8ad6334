import { postJson } from '@/core/backend/postJson';
import type { SessionLocation } from '@/rules/records/booking';

export type PropostaProcurarRequest = { acao: 'procurar'; codigo: string };
export type PropostaProcurarReply = { nomeCurto?: string };

export type PropostaCriarRequest = {
  acao: 'criar';
  codigo: string;
  service: string;
  duration: number;
  /** The day, "T" and the time, as typed: the server checks them. */
  when: string;
  location: SessionLocation;
  address: string;
};

/** `expiraEm` is the real instant until which the time is held. */
export type PropostaCriarReply = PropostaProcurarReply & { expiraEm: string };

const PATH = '/api/app/proposta';

export const procurarCliente = (codigo: string) =>
  postJson<PropostaProcurarReply>(PATH, { acao: 'procurar', codigo } satisfies PropostaProcurarRequest);

export const criarProposta = (pedido: Omit<PropostaCriarRequest, 'acao'>) =>
  postJson<PropostaCriarReply>(PATH, { acao: 'criar', ...pedido });
