import { FLASH_PAY_WINDOW_MINUTES, REVIEW_DELAY_MINUTES } from '@/rules/bookings/windows';
import { JANELA_SENTINELA_MS, VALIDADE_DO_PEDIDO_MS } from '@/rules/flash/timing';
import { COMMISSION_BPS } from '@/rules/money/commission';
import { travelFeeMaxEur } from '@/rules/money/prices';
import { MINUTE_MS } from '@/rules/time/units';
import { minutesAgo, sessionInMinutes } from './kit/dates';
import type { Row } from './kit/sql';
import { newClient, newTherapist, type TestUser } from './testing/accounts';
import { sql } from './testing/backend';
import { newBooking } from './testing/bookings';

let client: TestUser;
let therapist: TestUser;

beforeAll(async () => {
  [client, therapist] = await Promise.all([newClient(), newTherapist()]);
});

const request = () =>
  sql.insert<{ id: string }>('flash_requests', {
    cliente_id: client.id,
    zone: 'Tomar',
    service: 'relaxamento',
    duration_min: 60,
    location: 'hotel',
    address: 'Hotel do Rio',
  });
const onWatch = (profile: Row = {}) => ({ sentinel_on: true, sentinel_on_since: minutesAgo(1), ...profile });

/** Each with whether the database still allows that much. */
test.each<[string, number, (n: number) => PromiseLike<unknown>]>([
  [
    'minutes that a watch lasts',
    JANELA_SENTINELA_MS / MINUTE_MS,
    async (n) => {
      await sql.update('profiles', therapist.id, onWatch({ sentinel_on_since: minutesAgo(n) }));
      return sql.one`select id from private.sentinelas where id = ${therapist.id}`;
    },
  ],
  [
    'minutes that a flash request stays open',
    VALIDADE_DO_PEDIDO_MS / MINUTE_MS,
    async (n) => sql.one`
      select id from flash_requests
      where id = ${(await request()).id} and expires_at > created_at + ${n}::float8 * interval '1 minute'`,
  ],
  [
    'minutes that a flash booking waits for its payment',
    FLASH_PAY_WINDOW_MINUTES,
    async (n) => {
      const { id } = await newBooking(client, therapist, 'aguardaPagamento', {
        kind: 'flash',
        created_at: minutesAgo(n),
      });
      return sql.one`select id from bookings b where id = ${id} and private.is_live(b)`;
    },
  ],
  [
    'minutes after a session without a review',
    REVIEW_DELAY_MINUTES,
    async (n) => {
      const { id } = await newBooking(client, await newTherapist(), 'paga', {
        starts_at: sessionInMinutes(-60 - n),
      });
      const review = { booking_id: id, author_id: client.id, recommend: true };
      return (await client.supabase.from('reviews').insert(review)).error;
    },
  ],
  [
    'euros of travel for a session of 99 €',
    travelFeeMaxEur(99),
    async (travel_fee_eur) => {
      const { id, supabase } = await newTherapist({
        profile: onWatch({ travel_fee_eur }),
        services: [{ service: 'relaxamento', duration_min: 60, price_eur: 99 }],
      });
      await supabase.rpc('accept_flash_request', { p_request_id: (await request()).id }).throwOnError();
      return sql.one`select id from bookings where massagista_id = ${id} and travel_fee_eur = ${travel_fee_eur}`;
    },
  ],
  [
    'basis points of commission',
    COMMISSION_BPS,
    (n) => sql.one`select id from profiles where id = ${therapist.id} and comissao_bps > ${n}::float8`,
  ],
])('the app and the database agree on the %s: %i', async (_, figure, allows) => {
  expect([await allows(figure - 0.5), await allows(figure + 0.5)].map(Boolean)).toEqual([true, false]);
});
