import { WEB_PREVIEW } from '@/core/settings';
import { enviar, falhou, ler } from '../kit/api';
import type {
  AdminCertItem,
  AdminCertificadosPostReply,
  AdminCertificadosPostRequest,
  Decisao,
} from './replies';
import { MOCK_CERTIFICADOS } from './samples';

const pedir = (pedido: AdminCertificadosPostRequest) =>
  enviar<AdminCertificadosPostReply>('certificados', pedido);

export const lerCertificados = async () => (await ler('certificados', { certs: MOCK_CERTIFICADOS })).certs;

export async function enderecoDoDocumento({ id, docUrl }: AdminCertItem) {
  if (WEB_PREVIEW) return docUrl;
  const { aceite, corpo } = await pedir({ action: 'documento', id });
  return aceite && corpo.ok === true ? corpo.url : null;
}

export async function enviarDecisao(id: string, decisao: Decisao) {
  const resposta = await pedir({ id, ...decisao });
  if (resposta.status === 404 || resposta.corpo.error === 'nao_encontrado') return 'jaDecidido';
  return falhou(resposta) ? 'falhou' : 'feito';
}
