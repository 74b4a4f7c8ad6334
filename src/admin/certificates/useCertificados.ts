import { useState } from 'react';
import { useIntentions } from '@/core/backend/intentions';
import { showAlert } from '@/platform/alert';
import { openUrl } from '@/platform/linking';
import { pedirDesbloqueio } from '@/platform/signIn/biometrics';
import { useAsync } from '@/ui/data/useAsync';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { confirmar } from '../kit/confirmar';
import { SEM_RESPOSTA } from '../kit/texto';
import { documentoARever, enviarDecisao, lerCertificadosPorRever } from './api';
import { aprovacao, type RascunhoDaDecisao, rascunhoVazio } from './rascunho';
import type { AdminCertItem, CertDecision, Decisao } from './replies';
import { nomeDoCandidato, perguntaDaAprovacao, perguntaDoRepetido } from './textos';

export type Revisao = ReturnType<ReturnType<typeof useCertificados>['revisaoDe']>;

export function useCertificados() {
  const leitura = useAsync(lerCertificadosPorRever);
  const decisoes = useBusyItems<CertDecision>();
  const documentos = useBusyItems();
  const intencaoDe = useIntentions();
  const [rascunhos, setRascunhos] = useState<Record<string, RascunhoDaDecisao>>({});
  const [abertos, setAbertos] = useState<readonly string[]>([]);

  async function abrirDocumento(item: AdminCertItem) {
    const desbloqueio = await pedirDesbloqueio('Confirma que és tu para ver o documento', 'Cancelar');
    if (desbloqueio === 'recusado') {
      return showAlert('Documento não aberto', 'Não foi possível confirmar que és tu.');
    }
    const url = await documentos.mark(item.id, documentoARever(item));
    if (url && (await openUrl(url))) return setAbertos((antes) => [...antes, item.id]);
    showAlert(
      'Não foi possível abrir o documento',
      'Puxa a lista para baixo para atualizar e tenta de novo.',
    );
  }

  /** Resolves to whether the decision was carried out. */
  async function registar(item: AdminCertItem, decisao: Decisao) {
    const desfecho = await enviarDecisao(intencaoDe(item.id, decisao.decision), item.id, decisao);
    if (desfecho === 'failed') {
      showAlert('Não foi possível registar a decisão', 'Nada mudou. Tenta de novo.');
      return false;
    }
    if (desfecho === 'jaDecidido') {
      showAlert(
        'Já estava decidido',
        `O certificado de ${nomeDoCandidato(item)} já tinha sido decidido — talvez pelo outro fundador. A lista vai atualizar.`,
      );
    }
    await leitura.revalidate();
    if (desfecho === 'unknown') showAlert(...SEM_RESPOSTA);
    return desfecho === 'done';
  }

  const decide = (item: AdminCertItem, decisao: Decisao) =>
    decisoes.mark(item.id, registar(item, decisao), decisao.decision);

  function revisaoDe(item: AdminCertItem) {
    const rascunho = rascunhos[item.id] ?? rascunhoVazio(item.type);
    const aberto = abertos.includes(item.id);
    return {
      rascunho,
      aberto,
      aAbrir: documentos.has(item.id),
      emCurso: decisoes.actionsOf(item.id),
      abrir: () => abrirDocumento(item),
      editar: (mudanca: Partial<RascunhoDaDecisao>) =>
        setRascunhos((antes) => ({ ...antes, [item.id]: { ...rascunho, ...antes[item.id], ...mudanca } })),
      aprovar: async () => {
        if (await confirmar(perguntaDaAprovacao(item, rascunho, aberto)))
          await decide(item, aprovacao(rascunho));
      },
      marcarRepetido: async () => {
        if (await confirmar(perguntaDoRepetido(item))) await decide(item, { decision: 'duplicate' });
      },
    };
  }

  return { leitura, revisaoDe, decide };
}
