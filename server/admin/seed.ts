import { createAccount } from '../accounts/createAccount';
import { daysAgo } from '../kit/dates';
import { person, seedId } from '../kit/people';
import { cycle, type Seed } from '../kit/seed';
import type { Sql } from '../kit/sql';
import { issueVoucher } from '../pass/vouchers';
import { createContests, createReports } from './samples/disputes';
import { createFeedback } from './samples/feedback';
import { countedDays } from './visits';

const ARRIVALS = [14, 19, 11, 9, 23, 58, 41, 26, 18, 21, 30, 27, 35, 16];

const SOURCES = [
  { origem: 'direto', caminho: '/', share: 0.42 },
  { origem: 'facebook', caminho: '/', share: 0.24 },
  { origem: 'instagram', caminho: '/m/mariana-albuquerque', share: 0.16 },
  { origem: 'google', caminho: '/novidades', share: 0.11 },
  { origem: 'interno', caminho: '/login', share: 0.07 },
];

export const seed: Seed = {
  order: 60,
  async run({ sql, files }) {
    await createVisits(sql);
    await createStragglers(sql);
    await createReports(sql);
    await createContests(sql);
    await createFeedback(sql, files);
    await issueVoucher(sql, seedId('miguel.tavares'), 1000, 'passe');
  },
};

function createVisits(sql: Sql) {
  const rows = countedDays().flatMap((dia, index) =>
    SOURCES.map(({ share, ...source }) => {
      const chegadas = Math.round(cycle(ARRIVALS, index) * share);
      const ao_login = source.caminho === '/login' ? chegadas : Math.floor(chegadas / 6);
      return { dia, ...source, chegadas, paginas: Math.round(chegadas * 2.4), ao_login };
    }),
  );
  return sql.insertAll('visitas', rows);
}

/** Someone whose identity check lapsed and whom the chase gave up on, and someone who never chose a role. */
async function createStragglers(sql: Sql) {
  const lapsed = person('noemia.falcao');
  await createAccount(sql, lapsed, {
    role: 'massagista',
    full_name: 'Noémia Falcão',
    zone: 'Viseu',
    kyc_status: 'expired',
    created_at: daysAgo(38),
    last_seen_at: daysAgo(36),
  });
  await sql.insertAll(
    'toques_do_registo',
    [36, 31, 24].map((days) => ({ massagista_id: lapsed.id, created_at: daysAgo(days) })),
  );
  await createAccount(sql, person('artur.lima'), { created_at: daysAgo(8) });
}
