import { type ComInicio, inicioDe } from '@/rules/bookings/inicio';
import { arredondar, toCents } from '@/rules/money/numero';
import { CHECKIN_HORA_DE_VIRAGEM } from '@/rules/pass/missoes';
import type { Booking } from '@/rules/records/booking';
import type { Row } from '@/rules/records/database';
import { diasEntre, somarDias, ymdLocal } from '@/rules/time/calendario';

// Days are YYYY-MM-DD on the device's calendar. The procedure `registar_checkin` counts by the same figures.

export const CHECKIN_META = 30;
/** Today and the days before it. */
export const CHECKIN_JANELA = 33;
export const CHECKIN_FOLGAS = CHECKIN_JANELA - CHECKIN_META;

/** @public */
export type CheckinDiario = Row<'checkins_diarios'>;
/** @public */
export type PremioCheckin = Row<'premios_checkin'>;

export type EstadoCheckin = {
  contagem: number;
  faltam: number;
  hojeFeito: boolean;
  ganhou: boolean;
  folgasRestantes: number;
};

export type SessaoDoPremio = { id: string; label: string; precoCentimos: number };

export type DadosDoCheckin = {
  contagem: number;
  hojeFeito: boolean;
  folgas: number;
  /** The prize that waits, and the sessions it can be spent on, null while unknown. */
  premioId: string | null;
  sessoes: SessaoDoPremio[] | null;
};

export function diaDeCheckin(instant: Date | number): string {
  const data = new Date(instant);
  if (data.getHours() < CHECKIN_HORA_DE_VIRAGEM) data.setDate(data.getDate() - 1);
  return ymdLocal(data);
}

/** The last day that no longer counts: it left the window, or a prize consumed it. */
export function ultimoDiaGasto(hoje: string, diaDoPremio = '1970-01-01'): string {
  const foraDaJanela = somarDias(hoje, -CHECKIN_JANELA);
  return diaDoPremio > foraDaJanela ? diaDoPremio : foraDaJanela;
}

/** `dias` in ascending order. Today counts as missed until it is recorded. */
export function estadoCheckin(dias: readonly string[], hoje: string): EstadoCheckin {
  const naJanela = dias.filter((dia) => diasEntre(dia, hoje) >= 0 && diasEntre(dia, hoje) < CHECKIN_JANELA);
  const contagem = new Set(naJanela).size;
  const falhados = diasEntre(naJanela[0] ?? hoje, hoje) + 1 - contagem;
  return {
    contagem,
    faltam: Math.max(0, CHECKIN_META - contagem),
    hojeFeito: naJanela.includes(hoje),
    ganhou: contagem >= CHECKIN_META,
    folgasRestantes: Math.max(0, CHECKIN_FOLGAS - Math.max(0, falhados)),
  };
}

/** `taxa` is the commission as a fraction. */
export function premioEmCentimos(precoCentimos: number, taxa: number): number {
  return arredondar(precoCentimos * taxa, 0);
}

export function sessaoDoPremio(
  marcacao: ComInicio & Pick<Booking, 'id' | 'price_eur'>,
  nowMs: number,
): SessaoDoPremio {
  const inicio = new Date(inicioDe(marcacao, nowMs).hora);
  return {
    id: marcacao.id,
    label: `${inicio.getUTCDate()}/${inicio.getUTCMonth() + 1} · ${marcacao.price_eur} €`,
    precoCentimos: toCents(marcacao.price_eur),
  };
}
