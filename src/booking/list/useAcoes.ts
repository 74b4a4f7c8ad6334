import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { announce } from '@/platform/accessibility/screenReader';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { eur } from '@/rules/money/eur';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { cancelBooking, estaPaga, payBooking, type ResultadoDoCancelamento } from '../payment/api';
import { retirarFicha } from './api';
import { emEuros, idsComAFicha, type Marcacao, reembolsoPrevistoCents } from './marcacao';

/** The server hears of a payment a little after the checkout returns. */
const SEGUNDA_LEITURA_MS = 1800;

export function useAcoes(todas: readonly Marcacao[], reload: () => void) {
  const t = useTranslations('marcacoes');
  const tComum = useTranslations('comum');
  const emCurso = useBusyItems<'pagar' | 'cancelar' | 'retirar'>();
  const intencaoDe = useIntentions();

  const confirmar = (title: string, message: string, confirm: string) =>
    confirmAlert({ title, message, confirm, cancel: t('cancelar.voltar'), destructive: true });

  async function pagar({ id }: Marcacao) {
    const resultado = await emCurso.mark(id, payBooking(intencaoDe(id, 'pagar'), id), 'pagar');
    if (resultado === 'error') showAlert(t('erro.pagamento'));
    else if (resultado === 'massagista_sem_pagamentos') showAlert(t('erro.massagistaSemPagamentos'));
    else setTimeout(reload, SEGUNDA_LEITURA_MS);
    if (resultado === 'paid' || resultado === 'comped') announce(t('flash.pago'));
    reload();
  }

  function desfecho(resultado: ResultadoDoCancelamento) {
    if (!resultado.ok && resultado.error === 'rede') return tComum('semResposta');
    if (!resultado.ok) return t(resultado.error === 'tarde' ? 'erro.tarde' : 'erro.cancelar');
    if (resultado.kind === 'gratis') return t('cancelar.feito');
    return t('cartao.reembolsada', { reembolso: eur(resultado.refundCents / 100) });
  }

  async function cancelar(marcacao: Marcacao) {
    const paga = await emCurso.mark(marcacao.id, estaPaga(marcacao), 'cancelar');
    if (paga === null) return showAlert(t('erro.cancelar'));
    const custo = paga
      ? t('cancelar.taxa', { reembolso: emEuros(reembolsoPrevistoCents(marcacao)) })
      : t('cancelar.gratis');
    if (!(await confirmar(t('cancelar.titulo'), custo, t('cancelar.confirmar')))) return;
    const pedido = cancelBooking(intencaoDe(marcacao.id, 'cancelar'), marcacao.id);
    showAlert(desfecho(await emCurso.mark(marcacao.id, pedido, 'cancelar')));
    reload();
  }

  async function retirar(marcacao: Marcacao) {
    if (!(await confirmar(t('anamnese.retirarTitulo'), t('anamnese.retirarCorpo'), t('anamnese.retirar'))))
      return;
    const retirada = await emCurso.mark(marcacao.id, retirarFicha(idsComAFicha(marcacao, todas)), 'retirar');
    if (retirada === 'unknown') return showAlert(tComum('semResposta'));
    showAlert(t(retirada === 'done' ? 'anamnese.retiradaOk' : 'erro.anamneseRetirar'));
    if (retirada === 'done') reload();
  }

  function aoAvaliar() {
    announce(t('cartao.avaliaste'));
    reload();
  }

  const guardada = (acao: (marcacao: Marcacao) => Promise<void>) => (marcacao: Marcacao) =>
    emCurso.guard(marcacao.id, () => acao(marcacao));

  return {
    emCurso: emCurso.actionsOf,
    pagar: guardada(pagar),
    cancelar: guardada(cancelar),
    retirar: guardada(retirar),
    aoAvaliar,
  };
}

export type Acoes = ReturnType<typeof useAcoes>;
