import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import type { SessionLocation } from '@/rules/records/booking';

export type PropostaProcurarRequest = { acao: 'procurar'; codigo: string };
export type PropostaProcurarReply = { nomeCurto?: string };

export type PropostaCriarRequest = {
  acao: 'criar';
  codigo: string;
  service: string;
  duration: number;
  /** YYYY-MM-DDTHH:MM on Lisbon's clock. */
  when: string;
  location: SessionLocation;
  address: string;
};

/** `expiraEm` is the real instant until which the time is held for the client to pay; null once they have. */
export type PropostaCriarReply = PropostaProcurarReply & { expiraEm: string | null };

const enviar = <Fields>(pedido: PropostaProcurarRequest | PropostaCriarRequest) =>
  postJson<Fields>('/api/app/proposta', newIntention(), pedido);

export const procurarCliente = (codigo: string) =>
  enviar<PropostaProcurarReply>({ acao: 'procurar', codigo });

export const criarProposta = (pedido: Omit<PropostaCriarRequest, 'acao'>) =>
  enviar<PropostaCriarReply>({ acao: 'criar', ...pedido });
