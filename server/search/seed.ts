import { ACCOUNTS } from '../kit/people';
import type { Seed } from '../kit/seed';

export const seed: Seed = {
  order: 60,
  async run({ sql }) {
    await sql.insert('zonas_guardadas', {
      user_id: ACCOUNTS.cliente.id,
      chave: 'concelho:Lisboa|11',
      nome: 'Lisboa',
      lat: 38.74,
      lon: -9.15,
    });
  },
};
