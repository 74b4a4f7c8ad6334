import { useState } from 'react';
import { useIntentions } from '@/core/backend/intentions';
import { showAlert } from '@/platform/alert';
import { hapticSuccess } from '@/platform/haptics';
import type { LedgerResolution } from '@/rules/money/ledger';
import { useAsync } from '@/ui/data/useAsync';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { confirmar } from '../kit/confirmar';
import { enviarResolucao, lerPenalizacoes } from './api';
import type { AdminPenalizacaoItem } from './replies';
import { fraseDeDecidido, fraseDeJaDecidido, perguntaDaResolucao } from './textos';

export function usePenalizacoes() {
  const leitura = useAsync(lerPenalizacoes);
  const emCurso = useBusyItems<LedgerResolution>();
  const intencaoDe = useIntentions();
  const [ultimaDecisao, setUltimaDecisao] = useState('');

  async function decidir(item: AdminPenalizacaoItem, resolution: LedgerResolution) {
    const resposta = await enviarResolucao(intencaoDe(item.id, resolution), { id: item.id, resolution });
    if (resposta.ok) leitura.mutate((casos) => casos.filter(({ id }) => id !== item.id));
    void leitura.revalidate();
    if (!resposta.ok && resposta.httpStatus === 409)
      return showAlert('Este caso já foi decidido', fraseDeJaDecidido(item, resposta.resolution));
    if (!resposta.ok) {
      return showAlert(
        'Não foi possível confirmar a decisão',
        'A lista foi atualizada: se o caso ainda lá estiver, tenta de novo.',
      );
    }
    hapticSuccess();
    setUltimaDecisao(fraseDeDecidido(item, resolution, resposta.avisada));
  }

  async function perguntar(item: AdminPenalizacaoItem, resolution: LedgerResolution) {
    if (!(await confirmar(perguntaDaResolucao(item, resolution)))) return;
    await emCurso.mark(item.id, decidir(item, resolution), resolution);
  }

  return { leitura, emCurso, ultimaDecisao, perguntar };
}
