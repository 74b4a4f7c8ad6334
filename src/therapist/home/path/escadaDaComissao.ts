import { COMMISSION_BPS } from '@/rules/money/commission';
import { type EscalaoDaComissao, escaloesDaComissao } from '@/rules/pass/comissao';
import { PR_POR_NIVEL } from '@/rules/pass/pontos';

/** A therapist's pass points and completed bookings. */
export type Avanco = { total: number; marcacoes: number };

const ESCALOES = escaloesDaComissao();

export const PARAGENS: EscalaoDaComissao[] = [{ nivel: 0, bps: COMMISSION_BPS, marcacoes: 0 }, ...ESCALOES];

/** The last step that a rate has reached, and the next one down. */
export function escaloesAoRedor(bps: number) {
  return {
    atingido: ESCALOES.filter((escalao) => escalao.bps >= bps).at(-1) ?? null,
    seguinte: ESCALOES.find((escalao) => escalao.bps < bps) ?? null,
  };
}

export function faltaPara(escalao: EscalaoDaComissao, { total, marcacoes }: Avanco) {
  const pr = Math.max(0, escalao.nivel * PR_POR_NIVEL - total);
  const count = Math.max(0, escalao.marcacoes - marcacoes);
  return { pr, count, atingido: pr === 0 && count === 0 };
}

/** From 0 to 1. Every segment takes the same share of the track, however many levels it spans. */
export function enchimento(total: number): number {
  const nivel = total / PR_POR_NIVEL;
  const segmento = ESCALOES.findIndex((escalao) => nivel <= escalao.nivel);
  const [de, ate] = [PARAGENS[segmento], ESCALOES[segmento]];
  if (!de || !ate) return 1;
  return (segmento + Math.max(0, nivel - de.nivel) / (ate.nivel - de.nivel)) / ESCALOES.length;
}
