import { HOUR_MS } from '@/rules/time/units';
import { contagem } from './contagem';
import { type ContagensDoPasse, PR, SEMANA_CHEIA_SESSOES } from './pontos';

export type Missao = {
  id: 'checkinHoje' | 'semanaCheia' | 'perfilCompleto';
  feito: boolean;
  progresso: number;
  meta: number;
  pr: number;
};

export type Semana = { checkinHojeFeito: boolean; sessoesEstaSemana: number };

/** Before this hour it is still the previous check-in day. */
export const CHECKIN_HORA_DE_VIRAGEM = 4;

/** The day whose check-in completes the daily mission, as YYYY-MM-DD. `relogioMs` is the Lisbon clock. */
export function diaDaMissao(relogioMs: number): string {
  return new Date(relogioMs - CHECKIN_HORA_DE_VIRAGEM * HOUR_MS).toISOString().slice(0, 10);
}

function missao(id: Missao['id'], feitas: number, meta: number, pr: number): Missao {
  return { id, feito: feitas >= meta, progresso: Math.min(feitas, meta), meta, pr };
}

export function missoes(
  contagens: ContagensDoPasse,
  { checkinHojeFeito, sessoesEstaSemana }: Semana,
): Missao[] {
  return [
    missao('checkinHoje', checkinHojeFeito ? 1 : 0, 1, PR.checkinDiario),
    missao('semanaCheia', contagem(sessoesEstaSemana), SEMANA_CHEIA_SESSOES, PR.semanaCheia),
    ...(contagens.perfilCompleto ? [] : [missao('perfilCompleto', 0, 1, PR.perfilCompleto)]),
  ];
}
