import { checkinDay, lisbonDay, sessionAt } from '../kit/dates';
import { createBookings } from '../marketplace/createBookings';
import { newClient, newTherapist, type TestUser, visitor } from '../testing/accounts';
import { sql } from '../testing/backend';
import { newBooking, readBooking } from '../testing/bookings';
import { unlockedLooks } from './standing';

const PASSE = '/api/app/passe';
const NAO_PODE = { status: 409, body: { ok: false, erro: 'naoPode' } };

/** At exactly that level, founder or not: daily check-ins make up the points. */
async function climbTo(nivel: number, therapist: TestUser) {
  const { total } = (await therapist.api(PASSE)).body;
  await sql`
    insert into checkins_diarios (massagista_id, dia)
    select ${therapist.id}, current_date - 30 - days from generate_series(1, ${Math.ceil((nivel * 1000 - total) / 10)}) days`;
  return therapist;
}

const completed = (client: TestUser, therapist: TestUser, starts: string[]) =>
  createBookings(
    sql,
    starts.map((starts_at) => ({
      state: 'concluida',
      cliente_id: client.id,
      massagista_id: therapist.id,
      starts_at,
    })),
  );

it('counts only finished work', async () => {
  const [client, other, therapist] = await Promise.all([newClient(), newClient(), newTherapist()]);
  const [first, second] = await completed(
    client,
    therapist,
    ['10:00', '12:00', '15:00'].map((time) => sessionAt(-40, time)),
  );
  await completed(other, therapist, [sessionAt(-60, '10:00')]);
  await newBooking(client, therapist, 'paga');
  await newBooking(client, therapist, 'canceladaPaga');
  await sql.insertAll('booking_checkins', [
    { booking_id: first?.id, user_id: therapist.id, kind: 'in' },
    { booking_id: first?.id, user_id: therapist.id, kind: 'out' },
    { booking_id: second?.id, user_id: therapist.id, kind: 'in' },
    { booking_id: second?.id, user_id: client.id, kind: 'out' },
  ]);
  await sql.insertAll(
    'reviews',
    [client, therapist].map(({ id }) => ({ booking_id: first?.id, author_id: id, recommend: true })),
  );
  await sql.insert('checkins_diarios', { massagista_id: therapist.id, dia: checkinDay(0) });

  const { body } = await therapist.api(PASSE);
  expect(body.contagens).toMatchObject({
    sessoes: 4,
    retornos: 2,
    avaliacoes: 1,
    checkinsSeguranca: 1,
    checkinsDiarios: 1,
    semanasCheias: 1,
  });
  expect(body.missoes[0]).toMatchObject({ id: 'checkinHoje', feito: true });
  expect((await visitor().api(`${PASSE}/selo?id=${therapist.id}`)).body).toEqual({
    nivel: body.nivel,
    patamar: body.patamar,
    ativo: true,
  });
  expect((await client.api(`${PASSE}?papel=cliente`)).body).toMatchObject({
    sessoes: 3,
    porAbrir: [1],
    confianca: { count: 1, earned: false },
  });
});

it('opens a reached level once, with one voucher', async () => {
  const therapist = await climbTo(13, await newTherapist());
  const { body } = await therapist.api(PASSE, { nivel: 10 });

  for (const nivel of [10, 13, 15]) expect(await therapist.api(PASSE, { nivel })).toEqual(NAO_PODE);
  expect(
    await sql`select code, amount_cents from milestone_credits where massagista_id = ${therapist.id}`,
  ).toEqual([{ code: body.codigoDoVale, amount_cents: 3000 }]);
  expect(await unlockedLooks(sql, therapist.id)).toEqual(['ouro']);
});

it('keeps a client to their own ladder, and their tier to their own therapists', async () => {
  const [client, therapist, stranger] = await Promise.all([newClient(), newTherapist(), newTherapist()]);
  await newBooking(client, therapist, 'concluida');

  expect((await client.api(PASSE, { nivel: 1 })).status).toBe(403);
  expect(await client.api(PASSE, { nivel: 2, papel: 'cliente' })).toEqual(NAO_PODE);
  expect((await client.api(PASSE, { nivel: 1, papel: 'cliente' })).body).toMatchObject({
    ok: true,
    premios: [{ tipo: 'pele', id: 'teal' }],
    codigoDoVale: null,
  });

  const tiers = `${PASSE}/clientes?ids=${client.id},${stranger.id}`;
  expect((await therapist.api(tiers)).body).toEqual({ [client.id]: 'conhecido' });
  expect((await stranger.api(tiers)).body).toEqual({});
});

it('opens nothing and shows no seal while the pass is closed', async () => {
  const therapist = await climbTo(7, await newTherapist({ profile: { passe_aberto: false } }));
  expect((await therapist.api(`${PASSE}?so=aberto`)).body).toEqual({ aberto: false });
  expect(await therapist.api(PASSE, { nivel: 1 })).toEqual(NAO_PODE);
  expect((await visitor().api(`${PASSE}/selo?id=${therapist.id}`)).body).toEqual({
    nivel: 0,
    patamar: 'nenhum',
    ativo: false,
  });
});

it('waives the commission of one own, unpaid-out session per reward', async () => {
  const [client, therapist, other] = await Promise.all([newClient(), newTherapist(), newTherapist()]);
  await climbTo(15, therapist);
  const chosen = await newBooking(client, therapist, 'paga', { price_eur: 90 });
  const spare = await newBooking(client, therapist, 'paga');
  const refused = [await newBooking(client, other, 'paga'), await newBooking(client, therapist, 'concluida')];
  const spend = async (nivel: number, { id }: { id: string }) =>
    (await therapist.api(`${PASSE}/sessao-zero`, { nivel, bookingId: id })).body;

  await therapist.api(PASSE, { nivel: 1 });
  expect([await spend(15, chosen), await spend(1, chosen)]).toEqual([NAO_PODE.body, NAO_PODE.body]);
  await therapist.api(PASSE, { nivel: 15 });
  for (const booking of refused) expect(await spend(15, booking)).toEqual({ ok: false, erro: 'sessao' });

  expect(await spend(15, chosen)).toEqual({ ok: true, centimos: 450 });
  expect(await spend(15, spare)).toEqual(NAO_PODE.body);
  expect(await readBooking(chosen.id)).toMatchObject({ comissao_bps: 0 });
  expect((await therapist.api(PASSE)).body).toMatchObject({
    sessoesZero: [{ nivel: 15, usada: true }],
    sessoesParaZero: [{ id: spare.id, priceEur: 60, poupaCentimos: 300 }],
  });
});

it('lowers the commission at level 20 with 100 sessions, unopened', async () => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  await completed(
    client,
    therapist,
    Array.from({ length: 100 }, (_, day) => sessionAt(-1 - day, '10:00')),
  );
  await climbTo(20, therapist);

  expect((await therapist.api(PASSE)).body.comissaoBps).toBe(400);
  expect(await sql`select comissao_bps from profiles where id = ${therapist.id}`).toEqual([
    { comissao_bps: 400 },
  ]);
});

it('shows the last 30 days of arrivals once their tool is opened', async () => {
  const therapist = await climbTo(
    12,
    await newTherapist({ profile: { verified_at: sessionAt(-90, '10:00') } }),
  );
  await sql.insertAll(
    'chegadas_ao_perfil',
    [0, -29, -30].map((days) => ({
      massagista_id: therapist.id,
      dia: lisbonDay(days),
      origem: 'google',
      n: 2,
    })),
  );
  expect((await therapist.api(`${PASSE}/chegadas`)).body).toEqual({ chegadas: null });

  await therapist.api(PASSE, { nivel: 12 });
  expect((await therapist.api(`${PASSE}/chegadas`)).body.chegadas).toEqual({
    desde: lisbonDay(-29),
    completa: true,
    total: 4,
    porOrigem: [{ origem: 'google', n: 4 }],
  });
});
