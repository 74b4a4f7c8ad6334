import type { Translator } from '@/core/i18n/translator';
import { etiquetaDasComissoes, type YearSummary } from '@/rules/earnings/earnings';
import { formatEur } from '@/rules/money/eur';

export type TextosFiscais = Translator<'massagistaFiscalidade'>;

export type LinhaDaConta = {
  chave: 'comissao' | 'taxas' | 'ficaContigo' | 'aindaPorSair';
  rotulo: string;
  valor: string;
  nota?: string;
};

/** How a year's gross splits. */
export function linhasDasContas(s: YearSummary, t: TextosFiscais, locale: string): LinhaDaConta[] {
  const menos = (euros: number) => `−${formatEur(euros, locale)}`;
  const cerca = (euros: number) => `≈ ${formatEur(euros, locale)}`;

  const linhas: LinhaDaConta[] = [
    {
      chave: 'comissao',
      rotulo: t('ganhos.comissao', { comissao: etiquetaDasComissoes(s) }),
      valor: menos(s.commissionEur),
    },
    { chave: 'taxas', rotulo: t('ganhos.taxas'), valor: menos(s.feesApproxEur) },
    {
      chave: 'ficaContigo',
      rotulo: t('ganhos.ficaContigo'),
      valor: cerca(s.netApproxEur),
      nota: t('ganhos.ficaContigoNota'),
    },
  ];
  if (s.pendingCount > 0) {
    linhas.push({
      chave: 'aindaPorSair',
      rotulo: t('ganhos.aindaPorSair'),
      valor: cerca(s.pendingNetEur),
      nota: t('ganhos.aindaPorSairNota', { count: s.pendingCount }),
    });
  }
  return linhas;
}
