import type { Intention } from '@/core/backend/intentions';
import type { Reply } from '@/core/backend/reply';
import { enviar, ler } from '../kit/api';
import type {
  AdminDenunciasPostReply,
  AdminDenunciasPostRequest,
  AdminDenunciasReply,
  Fecho,
  ListaDeDenuncias,
} from './replies';
import { MOCK_DENUNCIAS } from './samples';

// Where money is concerned, an empty reply is not a yes.
const pedir = (intencao: Intention, pedido: AdminDenunciasPostRequest) =>
  enviar<AdminDenunciasPostReply>('denuncias', intencao, pedido, { allowEmpty: pedido.action !== 'refund' });

/** None after a success, nor when nobody knows what was done. */
const erroDe = (resposta: Reply) => (resposta.ok ? undefined : resposta.error);

/** The reports say which list they are, so that one list is never shown as the other. */
export async function lerDenuncias(lista: ListaDeDenuncias) {
  if (lista === 'abertas') return { lista, ...(await ler('denuncias', { reports: MOCK_DENUNCIAS })) };
  const { reports } = await ler<AdminDenunciasReply>('denuncias?estado=tratadas', { reports: [] });
  return { lista, reports: reports.filter(({ status }) => status && status !== 'open') };
}

export async function reembolsar(intencao: Intention, bookingId: string) {
  const resposta = await pedir(intencao, { action: 'refund', bookingId });
  return { feito: resposta.ok, cents: resposta.cents, erro: erroDe(resposta) };
}

export async function fechar(intencao: Intention, id: string, action: Fecho, nota: string) {
  const resposta = await pedir(intencao, { action, id, nota });
  return { feito: resposta.ok, jaEstava: resposta.jaEstava === true, erro: erroDe(resposta) };
}

export async function reabrir(intencao: Intention, id: string) {
  const resposta = await pedir(intencao, { action: 'reopen', id });
  return { feito: resposta.ok, erro: erroDe(resposta) };
}
