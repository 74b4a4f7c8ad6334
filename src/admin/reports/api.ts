import type { Intention } from '@/core/backend/intentions';
import { foundBy, orStored } from '@/core/backend/outcome';
import { enviar, ler } from '../kit/api';
import type {
  AdminDenunciaItem,
  AdminDenunciasPostReply,
  AdminDenunciasPostRequest,
  AdminDenunciasReply,
  Fecho,
  ListaDeDenuncias,
} from './replies';
import { MOCK_DENUNCIAS } from './samples';

/** The reports say which list they are, so that one list is never shown as the other. */
export async function lerDenuncias(lista: ListaDeDenuncias) {
  if (lista === 'abertas') return { lista, ...(await ler('denuncias', { reports: MOCK_DENUNCIAS })) };
  const { reports } = await ler<AdminDenunciasReply>('denuncias?estado=tratadas', { reports: [] });
  return { lista, reports: reports.filter(({ status }) => status && status !== 'open') };
}

/** Without an answer, what was asked is done if `lista` then has a report of which `feita` is true. */
async function pedir(
  intencao: Intention,
  pedido: AdminDenunciasPostRequest,
  lista: ListaDeDenuncias,
  feita: (denuncia: AdminDenunciaItem) => boolean,
) {
  // Where money is concerned, an empty reply is not a yes.
  const opcoes = { allowEmpty: pedido.action !== 'refund' };
  return orStored<AdminDenunciasPostReply>(
    await enviar<AdminDenunciasPostReply>('denuncias', intencao, pedido, opcoes),
    foundBy(
      () => lerDenuncias(lista),
      ({ reports }) => reports.some(feita),
    ),
  );
}

export const reembolsar = (intencao: Intention, bookingId: string) =>
  pedir(
    intencao,
    { action: 'refund', bookingId },
    'abertas',
    (denuncia) => denuncia.bookingId === bookingId && denuncia.payStatus === 'refunded',
  );

export const fechar = (intencao: Intention, id: string, action: Fecho, nota: string) =>
  pedir(intencao, { action, id, nota }, 'tratadas', (denuncia) => denuncia.id === id);

export const reabrir = (intencao: Intention, id: string) =>
  pedir(intencao, { action: 'reopen', id }, 'abertas', (denuncia) => denuncia.id === id);
