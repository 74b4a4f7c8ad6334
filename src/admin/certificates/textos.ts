import type { CertType } from '@/rules/certificates/selos';
import type { RejectionReason } from '@/therapist/profile/certificates/certificados';
import { diasDeCalendario } from '../kit/datas';
import { juntar, type PedidoDeConfirmacao } from '../kit/texto';
import { lerData, lerHoras, type RascunhoDaDecisao } from './rascunho';
import type { AdminCertItem } from './replies';

export const ESCALOES: Record<CertType, { curto: string; longo: string }> = {
  terapeuta: { curto: 'Cédula', longo: 'Cédula profissional — licença legal para exercer' },
  ensino_superior: { curto: 'Ensino superior', longo: 'Grau ou curso superior, instituição reconhecida' },
  especializacao: { curto: 'Especialização', longo: 'Pós-graduação ou especialização sobre uma base' },
  dgert: { curto: 'DGERT/Estado', longo: 'Formação certificada pelo Estado (DGERT/IEFP ou equivalente)' },
  formacao: { curto: 'Formação', longo: 'Curso de escola ou associação privada, documento verificado' },
};

export const nomeDoCandidato = ({ nome }: AdminCertItem) => nome?.trim() || 'Massagista';

export function espera({ submittedAt }: AdminCertItem, agora: number) {
  const dias = diasDeCalendario(submittedAt, agora);
  if (dias <= 0) return 'à espera desde hoje';
  return dias === 1 ? 'à espera desde ontem' : `à espera há ${dias} dias`;
}

export function perguntaDaAprovacao(
  item: AdminCertItem,
  rascunho: RascunhoDaDecisao,
  aberto: boolean,
): PedidoDeConfirmacao {
  const paragrafos = [
    `Vamos afirmar ao cliente: ${ESCALOES[rascunho.type].longo}.`,
    rascunho.type !== item.type && `(Declarado como ${ESCALOES[item.type].curto}.)`,
    `${nomeDoCandidato(item)} recebe o aviso de aprovação. Não se desfaz aqui.`,
    !aberto && 'Atenção: Ainda não abriste o documento nesta visita.',
    !rascunho.course_name.trim() && 'Atenção: Sem curso, a formação não aparece no perfil — só o selo.',
    lerData(rascunho.completed_on).erro && 'Atenção: A data não é válida e vai ficar vazia.',
    lerHoras(rascunho.hours).erro && 'Atenção: As horas não são válidas e vão ficar vazias.',
  ];
  return {
    title: `Aprovar o certificado de ${nomeDoCandidato(item)}?`,
    message: juntar(paragrafos, '\n\n'),
    confirm: 'Aprovar',
  };
}

export const perguntaDoRepetido = (item: AdminCertItem): PedidoDeConfirmacao => ({
  title: `Marcar o documento de ${nomeDoCandidato(item)} como repetido?`,
  message: `Ninguém é avisado. O documento sai da fila e o escalão ${ESCALOES[item.type].curto} volta a ficar livre para a pessoa.\n\nUsa isto só quando o mesmo documento já foi decidido noutro escalão.`,
  confirm: 'Marcar repetido',
});

export function faltaNaRecusa(motivo: RejectionReason | null, nota: string) {
  if (!motivo) return 'Escolhe o motivo.';
  return motivo === 'outro' && !nota.trim()
    ? 'No «Outro motivo», escreve a nota — é ela que diz o porquê.'
    : null;
}
