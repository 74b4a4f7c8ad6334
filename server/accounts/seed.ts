import { TERMOS_VERSAO } from '@/rules/termos';
import type { Seed } from '../kit/seed';

/** Last of all: whoever an area has seeded accepts the terms, or their sheet would cover every screen. */
export const seed: Seed = {
  order: 1000,
  async run({ sql }) {
    await sql`
      insert into termos_aceites (user_id, versao) select id, ${TERMOS_VERSAO} from profiles
      on conflict do nothing`;
  },
};
