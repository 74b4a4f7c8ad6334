import type { JanelaSemanal } from '@/rules/records/availability';
import { diaDaSemana, minutesToTime, toMinutes, ymdLocal } from '@/rules/time/calendario';

const ANTECEDENCIA_MIN = 90;
const PASSO_MIN = 30;
const HORIZONTE_DIAS = 7;

/** `data` is the day on the device's calendar; the time that counts is `hora`. */
export type JanelaLivre = { emDias: number; hora: string; data: Date };

/** A hint and no promise: it goes by the device's clock and knows nothing of bookings. */
export function proximaJanelaLivre(
  janelas: readonly JanelaSemanal[],
  agora = new Date(),
  antecedenciaMin = ANTECEDENCIA_MIN,
): JanelaLivre | null {
  for (let emDias = 0; emDias < HORIZONTE_DIAS; emDias++) {
    const data = new Date(agora);
    data.setDate(agora.getDate() + emDias);
    const naoAntesDe = emDias === 0 ? agora.getHours() * 60 + agora.getMinutes() + antecedenciaMin : 0;

    const inicios = janelas
      .filter(({ weekday }) => weekday === diaDaSemana(ymdLocal(data)))
      .flatMap(({ start_time, end_time }) => {
        const inicio = Math.ceil(Math.max(toMinutes(start_time), naoAntesDe) / PASSO_MIN) * PASSO_MIN;
        return inicio < toMinutes(end_time) ? [inicio] : [];
      });
    if (inicios.length > 0) return { emDias, hora: minutesToTime(Math.min(...inicios)), data };
  }
  return null;
}
