import { ficaContigo } from '@/rules/money/ficaContigo';
import { numero } from '@/rules/money/numero';
import type { PayoutOption } from '@/rules/money/payout';
import type { SessionLocation } from '@/rules/records/booking';
import { useComissaoAtual, useOpcaoDeRecebimento } from './dinheiroDoPerfil';

export interface DinheiroProps {
  /** The service price in euros. */
  preco: number;
  /** The travel fee, as a row or a text field gives it. */
  deslocacao?: unknown;
  local?: SessionLocation | null;
  /** The therapist's own by default. */
  opcao?: PayoutOption;
  /** A booking's own rate, 0 included; the therapist's current one by default. */
  comissaoBps?: number | null;
}

/** What the signed-in therapist keeps of a price, in euros. */
export function useLiquido({ preco, deslocacao, local, opcao, comissaoBps }: DinheiroProps): number {
  const opcaoAtual = useOpcaoDeRecebimento();
  const comissaoAtual = useComissaoAtual();
  return ficaContigo(preco, numero(deslocacao), local, opcao ?? opcaoAtual, comissaoBps ?? comissaoAtual);
}
