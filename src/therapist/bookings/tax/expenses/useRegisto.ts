import { useState } from 'react';
import { useIntentions } from '@/core/backend/intentions';
import type { Outcome } from '@/core/backend/outcome';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { announce } from '@/platform/accessibility/screenReader';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { hapticSuccess, hapticWarning } from '@/platform/haptics';
import { formatEur } from '@/rules/money/eur';
import { ymdLocal } from '@/rules/time/calendario';
import { useClock } from '@/ui/activity/useClock';
import { useBusy } from '@/ui/data/useBusy';
import { ymdPorExtenso } from '../datas';
import { apagarDespesa, guardarComissao, guardarDespesa } from './api';
import {
  type ComissaoSabida,
  centimosEscritos,
  type Expense,
  type ExpenseCategory,
  type NovaDespesa,
  nomeDaDespesa,
} from './registo';

type Rascunho = {
  /** Null stands for today, so that a form left open past midnight takes the new day. */
  data: string | null;
  categoria: ExpenseCategory | null;
  valor: string;
  descricao: string;
};

export type Registo = ReturnType<typeof useRegisto>;

const EM_BRANCO = { categoria: null, valor: '', descricao: '' };

/** The expense being written, and every change to the log. */
export function useRegisto(userId: string, atualizar: () => Promise<unknown>) {
  const t = useTranslations('massagistaFiscalidade');
  const comum = useTranslations('comum');
  const { locale } = useLocaleControl();
  const [rascunho, setRascunho] = useState<Rascunho>({ ...EM_BRANCO, data: null });
  const [erros, setErros] = useState({ categoria: false, valor: false });
  const [sucesso, setSucesso] = useState<string | null>(null);
  const intencaoDe = useIntentions();
  const hoje = useClock((nowMs) => ymdLocal(new Date(nowMs)));
  const [aAdicionar, runAdicionar] = useBusy();
  const [aRegistar, runRegistar] = useBusy();

  const descrever = (despesa: NovaDespesa) => ({
    despesa: nomeDaDespesa(despesa, t),
    valor: formatEur(despesa.amount_cents / 100, locale),
  });

  function mudar(change: Partial<Rascunho>) {
    setRascunho((antes) => ({ ...antes, ...change }));
    setErros({
      categoria: erros.categoria && !('categoria' in change),
      valor: erros.valor && !('valor' in change),
    });
    setSucesso(null);
  }

  /** The log is read again whatever happened, and first, so that it never contradicts what is said. */
  async function concluir(escrita: Promise<Outcome>, acao: 'guardar' | 'apagar' = 'guardar') {
    const desfecho = await escrita;
    await atualizar();
    if (desfecho === 'unknown') showAlert(comum('semResposta'));
    if (desfecho === 'failed') showAlert(t(`despesas.erros.${acao}`));
    return desfecho === 'done';
  }

  async function adicionar() {
    const { data, categoria, valor, descricao } = rascunho;
    const cents = centimosEscritos(valor);
    if (!categoria || cents <= 0) {
      hapticWarning();
      setSucesso(null);
      return setErros({ categoria: !categoria, valor: cents <= 0 });
    }

    const despesa = {
      spent_on: data ?? hoje,
      category: categoria,
      description: descricao.trim() || null,
      amount_cents: cents,
    };
    // A corrected expense is another one.
    const intencao = intencaoDe('despesa', JSON.stringify(despesa));
    if (!(await concluir(guardarDespesa(intencao, userId, despesa)))) return;
    hapticSuccess();
    mudar(EM_BRANCO);
    setSucesso(
      t('despesas.registada', { ...descrever(despesa), data: ymdPorExtenso(despesa.spent_on, locale) }),
    );
  }

  async function apagar(despesa: Expense) {
    hapticWarning();
    const confirmado = await confirmAlert({
      title: t('despesas.apagarTitulo'),
      message: t('despesas.apagarCorpo', descrever(despesa)),
      cancel: comum('cancelar'),
      confirm: t('despesas.apagarSim'),
      destructive: true,
    });
    if (!confirmado) return;
    if (!(await concluir(apagarDespesa(userId, despesa.id), 'apagar'))) return;
    setSucesso(null);
    announce(t('despesas.apagada'));
  }

  return {
    hoje,
    rascunho,
    erros,
    sucesso,
    aAdicionar,
    aRegistar,
    mudar,
    apagar,
    escolherData: (dia: string) => mudar({ data: dia === hoje ? null : dia }),
    adicionar: () => runAdicionar(adicionar),
    registarComissao: (comissao: ComissaoSabida, despesa: Omit<NovaDespesa, 'amount_cents'>) =>
      runRegistar(() => concluir(guardarComissao(userId, comissao, despesa))),
  };
}
