import { type Intention, newIntention } from '@/core/backend/intentions';
import { foundBy, orStored, outcomeOfReply } from '@/core/backend/outcome';
import { SAMPLES } from '@/core/settings';
import { enviar, ler } from '../kit/api';
import type {
  AdminCertItem,
  AdminCertificadosPostReply,
  AdminCertificadosPostRequest,
  Decisao,
} from './replies';
import { MOCK_CERTIFICADOS } from './samples';

const pedir = (intencao: Intention, pedido: AdminCertificadosPostRequest) =>
  enviar<AdminCertificadosPostReply>('certificados', intencao, pedido, { allowEmpty: true });

export const lerCertificadosPorRever = async () =>
  (await ler('certificados', { certs: MOCK_CERTIFICADOS })).certs;

export async function documentoARever({ id, docUrl }: AdminCertItem) {
  if (SAMPLES) return docUrl;
  const resposta = await pedir(newIntention(), { action: 'documento', id });
  return resposta.ok ? resposta.url : null;
}

export async function enviarDecisao(intencao: Intention, id: string, decisao: Decisao) {
  const resposta = await pedir(intencao, { id, ...decisao });
  if (!resposta.ok && (resposta.httpStatus === 404 || resposta.error === 'nao_encontrado'))
    return 'jaDecidido';
  const decidido = foundBy(lerCertificadosPorRever, (certs) => certs.every((cert) => cert.id !== id));
  return outcomeOfReply(await orStored<AdminCertificadosPostReply>(resposta, decidido));
}
