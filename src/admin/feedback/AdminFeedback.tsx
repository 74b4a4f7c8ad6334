/*
 * Lists the errors and ideas users have sent, unresolved ones first, and lets an admin change
 * their status. The reading passes through caixaDeFeedback, which supplies the two groups and
 * their totals. A change goes to the server, then into the local data if it succeeded, and a fresh
 * read follows in every case.
 */
import { useIntentions } from '@/core/backend/intentions';
import { showAlert } from '@/platform/alert';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { SectionTitle } from '@/ui/SectionTitle';
import { CabecalhoDoAdmin } from '../kit/CabecalhoDoAdmin';
import { EcraDeAdmin } from '../kit/EcraDeAdmin';
import { quandoLido } from '../kit/quandoLido';
import { enviarEstado, lerFeedback } from './api';
import {
  avisoDeCorte,
  caixaDeFeedback,
  comEstado,
  linhaDosTotais,
  type RelatoMostrado,
  tituloDosTratados,
} from './caixa';
import { Relato } from './Relato';
import type { FeedbackStatus } from './replies';

export function AdminFeedback() {
  const leitura = useAsync(lerFeedback);
  const emCurso = useBusyItems<FeedbackStatus>();
  const intencaoDe = useIntentions();
  // Derived on each render, so a change made through leitura.mutate moves the report without
  // separate state to keep in step.
  const caixa = leitura.data && caixaDeFeedback(leitura.data);

  // Handles the three outcomes: done, report no longer there, and anything else, which is treated
  // as not confirmed because the server may have applied it.
  async function mudar(id: string, status: FeedbackStatus) {
    const desfecho = await enviarEstado(intencaoDe(id, status), { id, status });
    // Shows the new status at once instead of waiting for the next read.
    if (desfecho === 'feito') leitura.mutate((lida) => comEstado(lida, id, status));
    else if (desfecho === 'naoExiste') showAlert('Este relato já não existe', 'A lista foi atualizada.');
    else {
      showAlert(
        'Não foi possível confirmar a mudança',
        'A lista foi atualizada: se o relato ficou como estava, tenta de novo.',
      );
    }
    // Runs after failures too, since that is when the list on screen is most likely out of date.
    // It isn't awaited, so the change ends without waiting for the read.
    void leitura.revalidate();
  }

  // Busy state is kept per report and per target status, so work on one card doesn't mark the
  // others. mark receives the promise already started by mudar.
  const cartao = (relato: RelatoMostrado) => (
    <Relato
      key={relato.id}
      relato={relato}
      emCurso={emCurso.actionsOf(relato.id)}
      onMudar={(para) => emCurso.mark(relato.id, mudar(relato.id, para), para)}
    />
  );

  // Emptiness is judged by the totals, not by the rows received, because the lists can be shorter
  // than their totals; avisoDeCorte gets both numbers for that reason. The treated heading appears
  // only when its total is above zero.
  return (
    <EcraDeAdmin titulo="Feedback" leitura={leitura}>
      <CabecalhoDoAdmin titulo="Erros e ideias" resumo={caixa && linhaDosTotais(caixa.totais)}>
        Enviados pelos utilizadores (com print, quando anexam). Primeiro o que está por resolver; depois o que
        já foi tratado.
      </CabecalhoDoAdmin>
      {quandoLido({ ...leitura, data: caixa }, ({ novos, tratados, totais, totalDeTratados }) =>
        totais.porResolver + totalDeTratados === 0 ? (
          <EmptyHint
            icon="visto"
            title="Ainda sem feedback"
            body="Quando alguém reportar um erro ou sugerir uma ideia, aparece aqui."
          />
        ) : (
          <>
            <SectionTitle
              hint={novos.length ? avisoDeCorte(novos.length, totais.porResolver) : 'Nada por resolver.'}
            >
              Por resolver
            </SectionTitle>
            {novos.map(cartao)}
            {totalDeTratados > 0 && (
              <SectionTitle hint={avisoDeCorte(tratados.length, totalDeTratados)}>
                {tituloDosTratados(totais)}
              </SectionTitle>
            )}
            {tratados.map(cartao)}
          </>
        ),
      )}
    </EcraDeAdmin>
  );
}
