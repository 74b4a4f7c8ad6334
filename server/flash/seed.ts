import { minutesAgo, minutesFromNow, sessionInMinutes } from '../kit/dates';
import { ACCOUNTS, seedId } from '../kit/people';
import { cycle, type Seed } from '../kit/seed';
import type { Row, Sql } from '../kit/sql';
import { createBookings } from '../marketplace/createBookings';
import { CLIENTS } from '../marketplace/samples/people';

const ON_THE_WAY = seedId('carolina.peixoto');
const ON_WATCH = [ACCOUNTS.massagista.id, ON_THE_WAY, seedId('ana.vasconcelos')];

const request = (cliente_id: string, minutesOld: number, more: Row = {}) => ({
  cliente_id,
  zone: 'Lisboa',
  lat: 38.722,
  lng: -9.139,
  service: 'relaxamento',
  duration_min: 60,
  location: 'casa-cliente',
  address: 'Rua das Amendoeiras 12, 2.º esq.',
  created_at: minutesAgo(minutesOld),
  expires_at: minutesFromNow(20 - minutesOld),
  ...more,
});

/** cliente@ has paid for a flash session, and its therapist is coming. */
async function seedJourney(sql: Sql) {
  const id = seedId('booking:relampago');
  await createBookings(sql, [
    {
      id,
      state: 'paga',
      kind: 'flash',
      cliente_id: ACCOUNTS.cliente.id,
      massagista_id: ON_THE_WAY,
      location: 'casa-cliente',
      travel_fee_eur: 8,
      busy_from: sessionInMinutes(-4),
      starts_at: sessionInMinutes(56),
      created_at: minutesAgo(4),
      live_location_consent: true,
    },
  ]);
  await sql.insert('flash_live_locations', { booking_id: id, lat: 38.7369, lng: -9.1427, accuracy_m: 12 });
  return id;
}

/** Watches and requests run out as real ones do: start afresh to see them again. */
export const seed: Seed = {
  order: 45,
  async run({ sql }) {
    for (const id of ON_WATCH) {
      await sql.update('profiles', id, { sentinel_on: true, sentinel_on_since: minutesAgo(5) });
    }
    await sql.insertAll('flash_requests', [
      request(ACCOUNTS.cliente.id, 6, { status: 'matched', matched_booking_id: await seedJourney(sql) }),
      request(ACCOUNTS.cliente.id, 3000, { zone: 'Sintra', location: 'hotel' }),
      request(cycle(CLIENTS, 2).id, 0, {
        note: 'Acabei de chegar de um voo longo e mal consigo virar o pescoço.',
        location: 'hotel',
        preferred_id: ACCOUNTS.massagista.id,
        prefer_until: minutesFromNow(3),
      }),
      request(cycle(CLIENTS, 3).id, 2, { zone: 'Oeiras', location: 'espaco-massagista', address: null }),
    ]);
    // One of massagista@'s past sessions came from a flash request.
    await sql`
      update bookings set kind = 'flash' where id = (
        select id from bookings
        where massagista_id = ${ACCOUNTS.massagista.id} and cliente_id <> ${ACCOUNTS.cliente.id}
          and status = 'completed'
        order by starts_at desc limit 1)`;
  },
};
