import { useState } from 'react';
import { showAlert } from '@/platform/alert';
import { openUrl } from '@/platform/linking';
import { pedirDesbloqueio } from '@/platform/signIn/biometrics';
import { useAsync } from '@/ui/data/useAsync';
import { confirmar } from '../kit/confirmar';
import { useEmCurso } from '../kit/useEmCurso';
import { enderecoDoDocumento, enviarDecisao, lerCertificados } from './api';
import { aprovacao, type Rascunho, rascunhoVazio } from './rascunho';
import type { AdminCertItem, CertDecision, Decisao } from './replies';
import { nomeDe, perguntaDaAprovacao, perguntaDoRepetido } from './textos';

export type Revisao = ReturnType<ReturnType<typeof useCertificados>['revisaoDe']>;

export function useCertificados() {
  const leitura = useAsync(lerCertificados);
  const decisoes = useEmCurso<CertDecision>();
  const documentos = useEmCurso<'documento'>();
  const [rascunhos, setRascunhos] = useState<Record<string, Rascunho>>({});
  const [abertos, setAbertos] = useState<readonly string[]>([]);

  async function abrirDocumento(item: AdminCertItem) {
    if ((await pedirDesbloqueio('Confirma que és tu para ver o documento')) === 'recusado') {
      return showAlert('Documento não aberto', 'Não foi possível confirmar que és tu.');
    }
    const url = await documentos.correr(item.id, 'documento', () => enderecoDoDocumento(item));
    if (url && (await openUrl(url))) return setAbertos((antes) => [...antes, item.id]);
    showAlert(
      'Não foi possível abrir o documento',
      'Puxa a lista para baixo para atualizar e tenta de novo.',
    );
  }

  /** Resolves to whether the decision was carried out. */
  function decide(item: AdminCertItem, decisao: Decisao) {
    return decisoes.correr(item.id, decisao.decision, async () => {
      const desfecho = await enviarDecisao(item.id, decisao);
      if (desfecho === 'falhou') {
        showAlert('Não foi possível registar a decisão', 'Nada mudou. Tenta de novo.');
        return false;
      }
      if (desfecho === 'jaDecidido') {
        showAlert(
          'Já estava decidido',
          `O certificado de ${nomeDe(item)} já tinha sido decidido — talvez pelo outro fundador. A lista vai atualizar.`,
        );
      }
      await leitura.revalidate();
      return desfecho === 'feito';
    });
  }

  function revisaoDe(item: AdminCertItem) {
    const rascunho = rascunhos[item.id] ?? rascunhoVazio(item.type);
    const aberto = abertos.includes(item.id);
    return {
      rascunho,
      aberto,
      aAbrir: documentos.de(item.id).length > 0,
      emCurso: decisoes.de(item.id),
      abrir: () => abrirDocumento(item),
      editar: (mudanca: Partial<Rascunho>) =>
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
