import { lisbonDay } from '../kit/dates';
import { ACCOUNTS } from '../kit/people';
import type { Seed } from '../kit/seed';

const EXPENSES = [
  [6, 'material', 'Óleo de amêndoas doces, 5 litros', 4290],
  [19, 'deslocacao', 'Passe Navegante', 4000],
  [47, 'formacao', 'Curso de drenagem linfática', 28_000],
  [96, 'material', 'Toalhas e lençóis', 6450],
  [210, 'seguro', 'Responsabilidade civil', 11_800],
  [385, 'material', 'Marquesa portátil', 23_900],
  [410, 'outro', null, 1575],
] as const;

export const seed: Seed = {
  order: 30,
  async run({ sql }) {
    await sql.insertAll(
      'expenses',
      EXPENSES.map(([daysAgo, category, description, amount_cents]) => ({
        massagista_id: ACCOUNTS.massagista.id,
        spent_on: lisbonDay(-daysAgo),
        category,
        description,
        amount_cents,
      })),
    );
  },
};
