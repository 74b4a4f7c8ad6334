import { z } from 'zod';
import type { BetaPostRequest, BetaReply, PartilhaExemploReply } from '@/landing/replies';
import { get, post, refuse } from '../kit/route';

const BETA = '/api/app/beta';
const SignUp = z.toZod<BetaPostRequest>()(z.object({ googleEmail: z.email().max(254) }));

/** An operator invites a tester by setting `convidado_em`; the test period starts with the first invitation. */
const enrolment = get(BETA, { auth: 'user' }, async ({ sql, user }): Promise<BetaReply> => {
  const tester = await sql.one<{ google_email: string; convidado_em: string | null; saiu_em: string | null }>`
    select google_email, convidado_em, saiu_em from beta_testers where user_id = ${user.id}`;
  const period = await sql.one<{
    inicio: string | null;
  }>`select min(convidado_em) as inicio from beta_testers`;
  const inscrito = !!tester && !tester.saiu_em;

  return {
    inscrito,
    convidado: inscrito && !!tester.convidado_em,
    googleEmail: tester?.google_email ?? null,
    inicio: period?.inicio ?? null,
  };
});

// The store invites an address, so an invitation survives neither a change of address nor leaving.
const signUp = post(
  BETA,
  { auth: 'user', body: SignUp, codeField: 'erro', invalid: 'email' },
  async ({ sql, user, body }) => {
    await sql`
    insert into beta_testers as old (user_id, google_email) values (${user.id}, ${body.googleEmail})
    on conflict (user_id) do update set
      google_email = excluded.google_email,
      saiu_em = null,
      convidado_em = case
        when old.saiu_em is null and lower(old.google_email) = lower(excluded.google_email) then old.convidado_em
      end`;
    return {};
  },
);

const shareExample = get(
  '/api/app/partilha-exemplo',
  { auth: 'public' },
  async ({ sql }): Promise<PartilhaExemploReply> => {
    const perfil = await sql.one<{ slug: string; nome: string }>`
    select slug, full_name as nome from massagistas_publicos
    where slug is not null order by avatar_url is null, slug limit 1`;
    if (!perfil) refuse('nao_encontrado', 404);
    return { perfil };
  },
);

export const routes = [enrolment, signUp, shareExample];
