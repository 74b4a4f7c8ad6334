import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { definirOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { showAlert } from '@/platform/alert';
import { opcaoEfetiva, type PayoutOption } from '@/rules/money/payout';
import { useBusy } from '@/ui/data/useBusy';
import { startPayout } from '../onboarding/api';
import type { OnboardingStatusReply } from '../onboarding/replies';
import { guardarRecebimento, type Recebimento } from '../personalArea/api';
import type { EstadoDaAreaPessoal } from '../personalArea/useAreaPessoal';
import type { Resultado } from '../ResultadoDaEscrita';

const PAIS_POR_OMISSAO = 'PT';

/** Connecting the payout account, and choosing its country and its payout option. */
export function useRecebimento(
  { ocupado, mutate, revalidate }: EstadoDaAreaPessoal,
  status: OnboardingStatusReply,
) {
  const t = useTranslations();
  const userId = useAuth().user?.id;
  const [, run] = useBusy();
  const intencaoDe = useIntentions();
  const [resultado, setResultado] = useState<Resultado>(null);
  const opcao = opcaoEfetiva(status.payout_option);

  async function escrever<Coluna extends keyof Recebimento>(
    id: string,
    coluna: Coluna,
    novo: Recebimento[Coluna],
  ) {
    const mostrar = (valor: unknown) =>
      mutate((dados) => dados && { ...dados, status: { ...dados.status, [coluna]: valor } });
    mostrar(novo);
    const guardado = await guardarRecebimento(id, coluna, novo);
    if (!guardado) mostrar(status[coluna]);
    return guardado;
  }

  async function ligarConta() {
    const fim = await ocupado.mark('payout', startPayout(intencaoDe()));
    if (fim === 'plataforma') showAlert(t('massagistaPagamento.erroPlataforma'));
    if (fim === 'error') showAlert(t('massagistaPagamento.erro'));
    await revalidate();
  }

  async function escolherPais(pais: string) {
    if (!userId || status.stripe_account_id) return;
    if (await ocupado.mark('pais', escrever(userId, 'pais', pais))) await revalidate();
    else showAlert(t('massagistaAreaPessoal.erroGuardar'));
  }

  function escolherOpcao(nova: PayoutOption) {
    if (!userId || nova === opcao || opcaoEfetiva(nova) !== nova) return;
    void run(async () => {
      setResultado(null);
      const guardado = await escrever(userId, 'payout_option', nova);
      if (guardado) definirOpcaoDeRecebimento(userId, nova);
      setResultado(guardado ? 'guardado' : 'falhou');
    });
  }

  return { pais: status.pais ?? PAIS_POR_OMISSAO, opcao, resultado, ligarConta, escolherPais, escolherOpcao };
}
