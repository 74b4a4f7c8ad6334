import { useState } from 'react';
import { useComissaoAtual, useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { type EarningRow, summarizeYear } from '@/rules/earnings/earnings';
import { chosenEarningYear, earningYears } from '@/rules/earnings/years';

/** The year on show and its figures: the one chosen, else the route's, else the one being declared. */
export function useAnoFiscal(bookings: readonly EarningRow[], daRota?: string | string[]) {
  const [escolhido, onEscolher] = useState<number | null>(null);
  const anos = earningYears(bookings);
  const ano = anos.find((candidato) => candidato === escolhido) ?? chosenEarningYear(daRota, anos);
  const s = summarizeYear(bookings, ano, useOpcaoDeRecebimento(), useComissaoAtual());
  return { anos, ano, onEscolher, s };
}
