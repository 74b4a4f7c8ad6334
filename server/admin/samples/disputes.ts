import { daysAgo, hoursAgo, sessionAt } from '../../kit/dates';
import { ACCOUNTS, seedId } from '../../kit/people';
import type { Sql } from '../../kit/sql';
import { createBookings } from '../../marketplace/createBookings';

// At an hour when no other seeded session is on.
const EARLY = '07:00';

const REPORTS = [
  {
    client: 'hugo.machado',
    therapist: 'carolina.peixoto',
    byTherapist: true,
    state: 'porConfirmar',
    days: 1,
    reason: 'seguranca',
    details: 'Havia mais pessoas em casa do que o combinado e não me senti segura. Saí antes de começar.',
  },
  {
    client: 'carla.esteves',
    therapist: 'nuno.cabrita',
    state: 'porConfirmar',
    days: 4,
    reason: 'nao_compareceu',
    details: 'Esperei quarenta minutos e ninguém apareceu. Também não respondeu às mensagens.',
  },
  {
    client: 'paulo.teles',
    therapist: 'bruno.antunes',
    state: 'concluida',
    days: 2,
    reason: 'contacto_fora',
    details: 'No fim propôs marcar a próxima por fora, mais barata.',
  },
  {
    client: 'eva.salgado',
    therapist: 'nuno.cabrita',
    state: 'recusadaPaga',
    days: 21,
    reason: 'outro',
    details: 'Desmarcou na véspera sem dizer porquê.',
    status: 'reviewed',
    note: 'Falei com os dois. O valor já tinha sido devolvido.',
  },
  {
    client: 'simao.prata',
    therapist: 'diana.fontes',
    state: 'concluida',
    days: 33,
    reason: 'spam',
    details: null,
    status: 'dismissed',
    note: null,
  },
] as const;

const CONTESTS = [
  {
    therapist: 'nuno.cabrita',
    days: 6,
    price: 60,
    reason: 'Tive de levar o meu filho às urgências nessa manhã. Avisei a cliente assim que pude.',
  },
  { therapist: 'vera.nogueira', days: 2, price: 75, reason: null },
];

export async function createReports(sql: Sql) {
  for (const { client, therapist, state, days, reason, details, ...more } of REPORTS) {
    const parties = { cliente_id: seedId(client), massagista_id: seedId(therapist) };
    const [booking] = await createBookings(sql, [{ ...parties, state, starts_at: sessionAt(-days, EARLY) }]);
    await sql.insert('reports', {
      booking_id: booking?.id,
      reporter_id: 'byTherapist' in more ? parties.massagista_id : parties.cliente_id,
      reason,
      details,
      created_at: daysAgo(days),
      ...('status' in more && {
        status: more.status,
        decision_note: more.note,
        decided_by: ACCOUNTS.admin.id,
        decided_at: daysAgo(days - 1),
      }),
    });
  }
}

export async function createContests(sql: Sql) {
  for (const { therapist, days, price, reason } of CONTESTS) {
    const [booking] = await createBookings(sql, [
      {
        cliente_id: seedId('susana.pires'),
        massagista_id: seedId(therapist),
        state: 'recusadaPaga',
        starts_at: sessionAt(-days, EARLY),
        price_eur: price,
      },
    ]);
    await sql`
      update massagista_ledger set contested_at = ${hoursAgo(days * 24 - 5)}, contest_reason = ${reason}
      where booking_id = ${booking?.id}`;
  }
}
