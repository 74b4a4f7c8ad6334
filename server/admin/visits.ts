import type { AdminVisitasReply, ContagemDeVisitas } from '@/admin/visits/replies';
import { DIAS_DAS_CHEGADAS } from '@/admin/visits/replies';
import { daysAgo } from '../kit/dates';
import { get } from '../kit/route';

type Visit = {
  dia: string;
  origem: string;
  caminho: string;
  chegadas: number;
  paginas: number;
  ao_login: number;
};

/** The UTC days that the figures cover, oldest first. */
export const countedDays = () =>
  Array.from({ length: DIAS_DAS_CHEGADAS }, (_, i) => daysAgo(DIAS_DAS_CHEGADAS - 1 - i).slice(0, 10));

const sum = (visits: Visit[], column: 'chegadas' | 'paginas' | 'ao_login') =>
  visits.reduce((total, visit) => total + visit[column], 0);

const ranking = (visits: Visit[], by: 'origem' | 'caminho') =>
  [...Map.groupBy(visits, (visit) => visit[by])]
    .map(([label, alike]): ContagemDeVisitas => [label, sum(alike, 'chegadas')])
    .sort((a, b) => b[1] - a[1]);

export const readVisits = get(
  '/api/app/admin/visitas',
  { auth: 'admin' },
  async ({ sql }): Promise<AdminVisitasReply> => {
    const days = countedDays();
    const visits = await sql<Visit>`
    select dia::text, origem, caminho, chegadas, paginas, ao_login from visitas where dia >= ${days[0]}::date`;
    const signUps = await sql<{ dia: string }>`
    select day::text as dia from profiles, cast(created_at at time zone 'UTC' as date) as day
    where day >= ${days[0]}::date`;

    return {
      dias: days.map((dia) => {
        const ofTheDay = visits.filter((visit) => visit.dia === dia);
        const registos = signUps.filter((signUp) => signUp.dia === dia).length;
        return { dia, chegadas: sum(ofTheDay, 'chegadas'), paginas: sum(ofTheDay, 'paginas'), registos };
      }),
      origens: ranking(visits, 'origem'),
      caminhos: ranking(visits, 'caminho'),
      totalChegadas: sum(visits, 'chegadas'),
      totalPaginas: sum(visits, 'paginas'),
      totalRegistos: signUps.length,
      chegaramAoLogin: sum(visits, 'ao_login'),
    };
  },
);
