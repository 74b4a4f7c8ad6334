import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { COMMISSION_BPS } from '@/rules/money/commission';
import { numero } from '@/rules/money/numero';
import { opcaoEfetiva, type PayoutOption } from '@/rules/money/payout';

export type DinheiroDoPerfil = { opcao: PayoutOption; comissaoBps: number };

type Linha = { payout_option?: PayoutOption; comissao_bps: number | null };

const COLUNA_INEXISTENTE = '42703';

function doPerfil(row: Linha | null): DinheiroDoPerfil {
  // No commission at all is granted per booking, never on a profile.
  const bps = numero(row?.comissao_bps);
  return { opcao: opcaoEfetiva(row?.payout_option), comissaoBps: bps > 0 ? bps : COMMISSION_BPS };
}

/** What could be learnt of a therapist's money settings: a field that a failure hid is left out. */
export async function lerDinheiroDoPerfil(userId: string): Promise<Partial<DinheiroDoPerfil>> {
  if (DEMO) return doPerfil(null);
  const ler = <Columns extends string>(columns: Columns) =>
    supabase.from('profiles').select(columns).eq('id', userId).maybeSingle();

  const completa = await ler('payout_option, comissao_bps');
  if (!completa.error) return doPerfil(completa.data);

  const semTaxa = await ler('payout_option');
  if (semTaxa.error) return {};
  const dinheiro = doPerfil({ ...semTaxa.data, comissao_bps: null });
  // Only a missing column makes the default rate the true one. After any other failure it is unknown.
  return completa.error.code === COLUNA_INEXISTENTE ? dinheiro : { opcao: dinheiro.opcao };
}
