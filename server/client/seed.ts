import { ACCOUNTS } from '../kit/people';
import type { Seed } from '../kit/seed';
import { CLIENTS } from '../marketplace/samples/people';

export const seed: Seed = {
  order: 10,
  async run({ sql }) {
    await sql`
      insert into favorites (cliente_id, massagista_id)
      select ${ACCOUNTS.cliente.id}, id from massagistas_publicos
      order by id = ${ACCOUNTS.massagista.id} desc, review_count desc limit 3`;
    await sql.insertAll('lembretes', [
      { user_id: ACCOUNTS.massagista.id, semanas: 4 },
      ...CLIENTS.map(({ id }) => ({ user_id: id, ligado: true })),
    ]);
  },
};
