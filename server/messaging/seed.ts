import { hoursAgo } from '../kit/dates';
import { ACCOUNTS, seedId } from '../kit/people';
import type { Seed } from '../kit/seed';

type Line = [from: 'cliente' | 'massagista', hours: number, body: string];

/** By the state of the booking between cliente@ and massagista@. */
const CONVERSATIONS: Record<string, Line[]> = {
  paga: [
    ['cliente', 26, 'Olá, Mariana! Ficou marcado. Preciso de preparar alguma coisa?'],
    ['massagista', 25.8, 'Olá, Sofia! Só de um espaço livre e sossegado. Eu levo a marquesa e as toalhas.'],
    ['massagista', 25.7, 'Há alguma zona a que queiras que dê mais atenção?'],
    ['cliente', 1.2, 'Os ombros, sem dúvida. Passo o dia ao computador.'],
    ['massagista', 1, 'Combinado. Chego uns minutos antes para montar tudo.'],
  ],
  porConfirmar: [
    ['massagista', 40, 'Olá! A porta é a verde, ao lado da padaria.'],
    ['cliente', 39, 'Obrigada, até lá!'],
  ],
  concluida: [
    ['cliente', 120, 'Posso chegar cinco minutos mais cedo?'],
    ['massagista', 119, 'Claro que sim. Fico à tua espera.'],
  ],
};

export const seed: Seed = {
  order: 40,
  async run({ sql }) {
    const messages = Object.entries(CONVERSATIONS).flatMap(([state, lines]) =>
      lines.map(([from, hours, body]) => ({
        booking_id: seedId(`booking:${state}`),
        sender_id: ACCOUNTS[from].id,
        body,
        created_at: hoursAgo(hours),
      })),
    );
    await sql.insertAll('messages', messages);
  },
};
