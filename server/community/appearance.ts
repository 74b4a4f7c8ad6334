import { z } from 'zod';
import type { ComunidadeAparenciaPostRequest, ComunidadeAparenciaReply } from '@/community/requests';
import { premiosDoDegrau } from '@/rules/pass/escada';
import { podeUsar } from '@/rules/pass/escolha';
import { premiosDoNivel } from '@/rules/pass/estrada';
import { MOLDURAS } from '@/rules/pass/molduras';
import { PELES } from '@/rules/pass/peles';
import { get } from '../kit/route';
import { BASE, SIGNED_IN, turnDown, type Writer, write } from './writing';

const pair: z.ZodType<ComunidadeAparenciaPostRequest> = z.object({ moldura: z.string(), pele: z.string() });

/** The frames and skins among the pass rewards that the user has opened. The house wears any. */
async function unlockedIds({ sql, user }: Writer): Promise<string[]> {
  const opened = await sql<{ papel: string; nivel: number }>`
    select papel, nivel from passe_resgates where utilizador_id = ${user.id}`;
  const items = user.isHouse
    ? [...MOLDURAS, ...PELES]
    : opened
        .flatMap(({ papel, nivel }) => (papel === 'cliente' ? premiosDoDegrau(nivel) : premiosDoNivel(nivel)))
        .filter((premio) => premio.tipo === 'moldura' || premio.tipo === 'pele');
  return [...new Set(items.map(({ id }) => id))];
}

export const appearanceRoutes = [
  get(
    `${BASE}/aparencia`,
    SIGNED_IN,
    async (context): Promise<ComunidadeAparenciaReply> => ({
      ...(await context.sql.one`select moldura, pele from profiles where id = ${context.user.id}`),
      desbloqueados: await unlockedIds(context),
    }),
  ),

  write('aparencia', pair, async (context) => {
    const { sql, user, body } = context;
    const unlocked = await unlockedIds(context);
    const chosen = [MOLDURAS.find(({ id }) => id === body.moldura), PELES.find(({ id }) => id === body.pele)];
    if (!chosen.every((item) => item && podeUsar(item, unlocked))) turnDown('naoGuardou', 403);
    await sql.update('profiles', user.id, body);
  }),
];
