/*
 * Builds a sample visits reply from a short list of arrivals. The totals are literals: 185 is the
 * sum of `CHEGADAS` and 370 is twice that, so they must change together with it.
 */
import { haDias } from '../kit/datas';
import { MOCK_UTILIZADORES } from '../users/samples';
import type { AdminVisitasReply } from './replies';

const CHEGADAS = [8, 11, 6, 0, 14, 31, 22, 12, 9, 10, 17, 15, 19, 11];

export const MOCK_VISITAS: AdminVisitasReply = {
  dias: CHEGADAS.map((chegadas, i) => {
    // The argument runs from 13 for the first entry down to 0 for the last.
    const dia = haDias(CHEGADAS.length - 1 - i).slice(0, 10);
    const registos = MOCK_UTILIZADORES.filter(({ createdAt }) => createdAt.startsWith(dia)).length;
    return { dia, chegadas, paginas: chegadas * 2, registos };
  }),
  origens: [
    ['direto', 96],
    ['facebook', 61],
    ['interno', 28],
  ],
  caminhos: [
    ['/', 140],
    ['/login', 27],
    ['/novidades', 18],
  ],
  totalChegadas: 185,
  totalPaginas: 370,
  totalRegistos: 3,
  chegaramAoLogin: 34,
};
