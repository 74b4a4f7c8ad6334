import type { AgendaNoGlobo } from '@/search/records';
import { daysAgo } from '../kit/dates';
import { weeklyHours } from '../marketplace/createTherapist';
import { newClient, newTherapist, visitor } from '../testing/accounts';
import { sql } from '../testing/backend';
import { newBooking } from '../testing/bookings';

async function rowsOf(id: string, procedure: string, args?: object) {
  const { data } = await visitor().supabase.rpc(procedure, args).throwOnError();
  return data.filter((row: { massagista_id: string }) => row.massagista_id === id);
}

test('the globe shows only who is in the search, and announces only who is new', async () => {
  const [recent, established, hidden] = await Promise.all([
    newTherapist(),
    newTherapist({ profile: { verified_at: daysAgo(8) } }),
    newTherapist({ profile: { discoverable: false } }),
  ]);
  const tomar = [{ massagista_id: recent.id, lat: 39.602, lng: -8.409, terra: 'Tomar' }];

  expect(await rowsOf(recent.id, 'pontos_no_globo')).toEqual(tomar);
  expect(await rowsOf(recent.id, 'estreias_no_globo', { dias: 7 })).toEqual(tomar);
  expect(await rowsOf(established.id, 'estreias_no_globo', { dias: 7 })).toEqual([]);
  expect(await rowsOf(established.id, 'agenda_no_globo')).toMatchObject([{ dias: 0b1111111 }]);
  for (const procedure of ['pontos_no_globo', 'agenda_no_globo', 'estreias_no_globo']) {
    expect(await rowsOf(hidden.id, procedure)).toEqual([]);
  }
});

describe('working Mondays and Sundays from 09:00 to 13:00, with a session on Monday at 10:30', () => {
  const MONDAY = '2035-01-01';
  let id: string;

  beforeAll(async () => {
    const therapist = await newTherapist({ hours: weeklyHours([0, 6], '09:00', '13:00') });
    await newBooking(await newClient(), therapist, 'paga', { starts_at: `${MONDAY}T10:30:00.000Z` });
    id = therapist.id;
  });

  test.each([
    [`${MONDAY}T08:00`, false, true],
    [`${MONDAY}T09:10`, true, true],
    [`${MONDAY}T09:45`, false, true],
    [`${MONDAY}T11:30`, true, true],
    [`${MONDAY}T12:10`, false, false],
    ['2035-01-02T09:10', false, false],
  ])('at %s: free now %s, free today %s', async (clock, livre_agora, livre_hoje) => {
    const row = await sql.one<AgendaNoGlobo>`
      select * from private.agenda_at(${`${clock}:00Z`}) where massagista_id = ${id}`;
    expect(row).toEqual({ massagista_id: id, dias: 0b1000001, livre_agora, livre_hoje });
  });
});
