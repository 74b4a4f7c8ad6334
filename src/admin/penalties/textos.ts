import { eur } from '@/rules/money/eur';
import type { LedgerResolution } from '@/rules/money/ledger';
import { serviceLabel } from '@/rules/services/textos';
import { horaDaSessao } from '@/rules/time/formats';
import { ymdDaSessao } from '@/rules/time/relogio';
import { diaRecente } from '../kit/datas';
import { AGORA, contar, juntar, NBSP, type PedidoDeConfirmacao } from '../kit/texto';
import type { AdminPenalizacaoItem, Historial } from './replies';

const HORA = 60;
const DIA = 24 * HORA;

export const RESOLUCOES = {
  waived: { verbo: 'Anular', feita: 'anulada', fez: 'anulou', efeito: 'não vão ser descontados' },
  upheld: {
    verbo: 'Manter',
    feita: 'mantida',
    fez: 'manteve',
    efeito: 'vão ser descontados no próximo pagamento',
  },
};

export const deQuem = ({ nome }: AdminPenalizacaoItem) => (nome ? `de ${nome}` : 'desta pessoa');
export const quantia = ({ amountCents }: AdminPenalizacaoItem) =>
  eur(Math.abs(amountCents) / 100).replace(' ', NBSP);

function duracao(minutos: number) {
  if (minutos < HORA) return `${minutos} min`;
  if (minutos < 6 * HORA) {
    return juntar([`${Math.floor(minutos / HORA)} h`, minutos % HORA > 0 && `${minutos % HORA} min`], ' ');
  }
  return minutos < 2 * DIA ? `${Math.round(minutos / HORA)} h` : `${Math.round(minutos / DIA)} dias`;
}

export const quandoRecusou = (minutos: number) =>
  `recusou ${duracao(Math.abs(minutos))} ${minutos < 0 ? 'depois da hora marcada' : 'antes'}`;

export function linhaDoCaso({ booking, antecedenciaMin, contestedAt }: AdminPenalizacaoItem, agora: number) {
  // Read as a local noon, the session's day is the same in every time zone.
  const dia = booking && diaRecente(`${ymdDaSessao(booking.startsAt)}T12:00:00`, agora);
  const hora = booking && horaDaSessao({ hora: booking.startsAt, agora: false }, 'pt', AGORA);
  return juntar([
    booking && juntar([`Sessão ${dia}`, hora], `,${NBSP}`),
    booking && serviceLabel(booking.service, 'pt'),
    booking && `${booking.priceEur}${NBSP}€`,
    typeof antecedenciaMin === 'number' && quandoRecusou(antecedenciaMin),
    contestedAt && `contestada ${diaRecente(contestedAt, agora)}`,
  ]);
}

export function linhaDoHistorial({ outras, anuladas, mantidas, emAnalise, porContestar }: Historial) {
  if (outras === 0) return 'Historial: nenhuma outra penalização.';
  const partes = juntar(
    [
      anuladas > 0 && contar(anuladas, 'anulada'),
      mantidas > 0 && contar(mantidas, 'mantida'),
      emAnalise > 0 && `${emAnalise} também em análise`,
      porContestar > 0 && `${porContestar} sem contestação`,
    ],
    ', ',
  );
  return `Historial: mais ${contar(outras, 'penalização', 'penalizações')}${partes && ` (${partes})`}.`;
}

export function perguntaDaResolucao(
  item: AdminPenalizacaoItem,
  resolution: LedgerResolution,
): PedidoDeConfirmacao {
  const { verbo, efeito } = RESOLUCOES[resolution];
  return {
    title: `${verbo} a penalização ${deQuem(item)}?`,
    message: `Os ${quantia(item)} ${efeito}. Enviamos-lhe um aviso da decisão. Não se pode desfazer.`,
    confirm: `${verbo} penalização`,
  };
}

export function fraseDeJaDecidido(item: AdminPenalizacaoItem, anterior?: LedgerResolution) {
  const fez = anterior && RESOLUCOES[anterior]?.fez;
  return juntar(
    [fez && `Alguém já ${fez} a penalização ${deQuem(item)}.`, 'A tua decisão não mudou nada.'],
    ' ',
  );
}

export const fraseDeDecidido = (
  item: AdminPenalizacaoItem,
  resolution: LedgerResolution,
  avisada?: boolean,
) =>
  juntar(
    [
      `Penalização ${deQuem(item)} ${RESOLUCOES[resolution].feita} (${quantia(item)}).`,
      avisada === true && 'Aviso enviado.',
      avisada === false && 'O aviso não chegou a sair.',
    ],
    ' ',
  );
