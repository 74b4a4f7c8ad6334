import { eur } from '@/rules/money/eur';
import { formatWhen } from '@/rules/time/formats';
import { AGORA, juntar, type PedidoDeConfirmacao, TENTA_DE_NOVO } from '../kit/texto';
import type { AdminDenunciaItem } from './replies';
import { carimbo } from './textos';

const TUDO = 'Reembolsar tudo o que foi pago';
const A_TAXA = 'A Quorela absorve a taxa de processamento.';
const NAO_FOI_POSSIVEL = 'Não foi possível reembolsar';

const RECUSAS: Record<string, [titulo: string, corpo: string]> = {
  nao_reembolsavel: [
    NAO_FOI_POSSIVEL,
    'A marcação já não está paga — foi reembolsada ou libertada entretanto. Puxa a lista para atualizar.',
  ],
  ocupado: [
    NAO_FOI_POSSIVEL,
    'Há outra operação de dinheiro em curso nesta marcação. Espera um minuto e tenta de novo.',
  ],
  stripe: ['O Stripe não respondeu', 'Tentar de novo é seguro — o mesmo reembolso não sai duas vezes.'],
  grupo: ['Marcação a dois', 'O pagamento é do grupo, por isso o reembolso faz-se à mão, no Stripe.'],
};

export const alertaDaRecusa = (erro = ''): [string, string] =>
  RECUSAS[erro] ?? [NAO_FOI_POSSIVEL, TENTA_DE_NOVO];

const quantia = (cents?: number | null) => (typeof cents === 'number' ? eur(cents / 100) : null);

const partesDe = (d: AdminDenunciaItem) => ({
  cliente: d.clienteNome || 'Cliente',
  massagista: d.massagistaNome || 'Massagista',
  pago: quantia(d.pagoCents),
});

type Situacao = { frase: string; oferta?: { explicacao: string; botao: string; falado: string } };

/** Where the booking's money is and, when it can go back from here, the offer to do so. */
export function situacaoDoDinheiro(d: AdminDenunciaItem, agora: number): Situacao | null {
  if (!d.bookingId) return null;
  const { cliente, massagista, pago } = partesDe(d);
  const inicio = d.sessaoEm && { hora: d.sessaoEm, agora: Boolean(d.sessaoAgora) };
  const sessao = inicio ? ` · sessão de ${formatWhen(inicio, 'pt', AGORA, agora)}` : '';

  if (d.payStatus === 'refunded') {
    const devolvido = quantia(d.reembolsadoCents);
    const detalhes = [
      devolvido && `: ${devolvido} a ${cliente}`,
      d.reembolsadoEm && ` (${carimbo(d.reembolsadoEm)})`,
    ];
    return { frase: `Marcação já reembolsada${juntar(detalhes, '')}.` };
  }
  if (d.payStatus === 'released') {
    return {
      frase: `Já libertada a ${massagista} — o reembolso faz-se à mão (reversão da transferência no Stripe).`,
    };
  }
  if (d.payStatus !== 'paid') return null;
  if (d.grupo) {
    return {
      frase: `Marcação a dois, paga${sessao}. O pagamento é do grupo: o reembolso faz-se à mão, no Stripe.`,
    };
  }
  return {
    frase: pago ? `${cliente} (cliente) pagou ${pago}${sessao}.` : `Marcação paga${sessao}.`,
    oferta: {
      explicacao: `Se a disputa for a favor de ${cliente}, podes devolver-lhe tudo o que pagou; ${massagista} deixa de receber esta marcação. ${A_TAXA}`,
      botao: pago ? `Reembolsar ${pago}` : TUDO,
      falado: pago ? `Reembolsar ${pago} a ${cliente}` : TUDO,
    },
  };
}

export function perguntaDoReembolso(d: AdminDenunciaItem): PedidoDeConfirmacao {
  const { cliente, massagista, pago } = partesDe(d);
  const liquido =
    typeof d.liquidoMassagistaEur === 'number' ? ` (cerca de ${eur(d.liquidoMassagistaEur)} líquidos)` : '';
  return {
    title: pago ? `Devolver ${pago} a ${cliente} (cliente)?` : `${TUDO}?`,
    message: `${massagista} (massagista) deixa de receber esta marcação${liquido}. ${A_TAXA}\n\nA marcação fica cancelada. Não se desfaz.`,
    confirm: juntar(['Reembolsar', pago], ' '),
    destructive: true,
  };
}

export function fraseDoReembolso(d: AdminDenunciaItem, cents?: number) {
  const devolvido = quantia(cents ?? d.pagoCents);
  return devolvido && d.clienteNome ? `Reembolsados ${devolvido} a ${d.clienteNome}.` : 'Reembolso feito.';
}
