import { hoursAgo, minutesAgo } from '../kit/dates';
import { newClient, newTherapist, type TestUser } from '../testing/accounts';
import { sql } from '../testing/backend';
import { newBooking, readBooking } from '../testing/bookings';

const REQUEST = {
  zone: 'Tomar',
  service: 'relaxamento',
  duration: 60,
  location: 'hotel',
  note: null,
  address: 'Hotel do Rio, quarto 4',
  preferred: null,
};

const onWatch = (profile = {}, plan = {}) =>
  newTherapist({ profile: { sentinel_on: true, sentinel_on_since: minutesAgo(1), ...profile }, ...plan });

async function publish(changes = {}) {
  const client = await newClient();
  await client.api('/api/app/flash/pedido', { ...REQUEST, ...changes });
  const { data } = await client.supabase.from('flash_requests').select('id').single().throwOnError();
  return { client, id: data.id as string };
}

const sees = async ({ supabase }: TestUser, id: string) =>
  (await supabase.from('flash_requests_sentinela').select('id').eq('id', id).throwOnError()).data.length > 0;

const accept = ({ supabase }: TestUser, id: string) =>
  supabase.rpc('accept_flash_request', { p_request_id: id });

test.each([
  [{ address: ' ' }, 'morada'],
  [{ note: 'liga 912 345 678' }, 'contactos'],
  [{ zone: 'ana@example.com' }, 'contactos'],
  [{ duration: 61 }, 'dados'],
])('a request with %j is refused as %s', async (changes, erro) => {
  const { body } = await (await newClient()).api('/api/app/flash/pedido', { ...REQUEST, ...changes });
  expect(body).toEqual({ ok: false, erro });
});

test('a request reaches only the therapists on watch who could serve it', async () => {
  const [near, blocked, ...others] = await Promise.all([
    onWatch(),
    onWatch(),
    onWatch({ sentinel_on_since: hoursAgo(3.1) }),
    onWatch({ accepts_gender: 'masculino' }),
    onWatch({ service_mode: 'espaco' }),
    onWatch({}, { places: [{ nome: 'Chaves', lat: 41.74, lng: -7.47 }] }),
  ]);
  const { client, id } = await publish();
  await client.supabase.from('blocks').insert({ blocked_id: blocked.id }).throwOnError();

  for (const therapist of [blocked, ...others]) {
    expect([await sees(therapist, id), (await accept(therapist, id)).data]).toEqual([false, null]);
  }
  expect(await sees(near, id)).toBe(true);
  await sql.update('flash_requests', id, { expires_at: minutesAgo(1) });
  expect((await accept(near, id)).data).toBeNull();
});

test('the preferred therapist has it alone at first, and only one therapist ever takes it', async () => {
  const [preferred, other] = await Promise.all([onWatch({ travel_fee_eur: 30 }), onWatch()]);
  const { client, id } = await publish({ preferred: preferred.id });
  expect([await sees(preferred, id), await sees(other, id)]).toEqual([true, false]);
  await sql.update('flash_requests', id, { prefer_until: minutesAgo(1) });
  expect(await sees(other, id)).toBe(true);

  const { data: bookingId } = await accept(preferred, id);
  expect(await accept(other, id)).toMatchObject({ data: null, error: null });
  expect(await readBooking(bookingId)).toMatchObject({ kind: 'flash', price_eur: 60, travel_fee_eur: 24 });
  expect((await preferred.supabase.from('booking_addresses').select()).data).toEqual([]);

  const cancelled = await client.supabase
    .from('flash_requests')
    .update({ status: 'cancelled' })
    .eq('id', id)
    .select();
  expect(cancelled.data).toEqual([]);
});

test('a position is stored only with consent, and goes when the consent or the booking ends', async () => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  const { id } = await newBooking(client, therapist, 'aguardaPagamento', { location: 'hotel' });
  const consent = async (on: boolean) =>
    (await therapist.api('/api/app/flash/consent', { bookingId: id, on })).body;
  const write = ({ supabase }: TestUser, lat: number) =>
    supabase
      .from('flash_live_locations')
      .upsert({ booking_id: id, lat, lng: -8 }, { onConflict: 'booking_id' });
  const seen = async () => (await client.supabase.from('flash_live_locations').select('lat')).data;

  expect((await consent(true)).erro).toBe('porPagar');
  await sql.update('bookings', id, { payment_status: 'paid' });
  await write(therapist, 37);
  expect(await seen()).toEqual([]);

  for (const end of [() => consent(false), () => sql.update('bookings', id, { status: 'cancelled' })]) {
    await consent(true);
    await write(therapist, 38);
    await write(therapist, 39);
    await write(client, 40);
    expect(await seen()).toEqual([{ lat: 39 }]);
    await end();
    expect(await seen()).toEqual([]);
  }
});
