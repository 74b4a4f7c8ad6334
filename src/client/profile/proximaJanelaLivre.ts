import { horaCerta } from '@/core/horaCerta';
import type { JanelaSemanal } from '@/rules/records/availability';
import { diaDaSemana, minutesToTime, somarDias, toMinutes } from '@/rules/time/calendario';
import { agoraDeRelogioMs, hojeYmd } from '@/rules/time/relogio';
import { MINUTE_MS } from '@/rules/time/units';

const ANTECEDENCIA_MIN = 90;
const PASSO_MIN = 30;
const HORIZONTE_DIAS = 7;

/** The day `data` (YYYY-MM-DD) and the time `hora` are Lisbon's, like every session's. */
export type JanelaLivre = { emDias: number; hora: string; data: string };

/** A hint and no promise: it knows nothing of bookings. */
export function proximaJanelaLivre(
  janelas: readonly JanelaSemanal[],
  agora = horaCerta(),
  antecedenciaMin = ANTECEDENCIA_MIN,
): JanelaLivre | null {
  const hoje = hojeYmd(agora);
  const desdeAMeiaNoite = (agoraDeRelogioMs(agora) - Date.parse(hoje)) / MINUTE_MS;

  for (let emDias = 0; emDias < HORIZONTE_DIAS; emDias++) {
    const data = somarDias(hoje, emDias);
    const naoAntesDe = emDias === 0 ? desdeAMeiaNoite + antecedenciaMin : 0;

    const inicios = janelas
      .filter(({ weekday }) => weekday === diaDaSemana(data))
      .flatMap(({ start_time, end_time }) => {
        const inicio = Math.ceil(Math.max(toMinutes(start_time), naoAntesDe) / PASSO_MIN) * PASSO_MIN;
        return inicio < toMinutes(end_time) ? [inicio] : [];
      });
    if (inicios.length > 0) return { emDias, hora: minutesToTime(Math.min(...inicios)), data };
  }
  return null;
}
