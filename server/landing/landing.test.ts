import { newClient, visitor } from '../testing/accounts';
import { sql } from '../testing/backend';

const BETA = '/api/app/beta';

test('a tester signs up, is invited, leaves, and comes back without the invitation', async () => {
  const [tester, stranger] = await Promise.all([newClient(), newClient()]);
  const state = async () => (await tester.api(BETA)).body;
  const leave = ({ supabase }: typeof tester) =>
    supabase.from('beta_testers').update({ saiu_em: new Date().toISOString() }).eq('user_id', tester.id);

  expect((await tester.api(BETA, { googleEmail: 'ana@' })).body).toMatchObject({ ok: false, erro: 'email' });
  expect(await state()).toMatchObject({ inscrito: false, convidado: false, googleEmail: null });

  await tester.api(BETA, { googleEmail: 'Ana@gmail.com' });
  expect(await state()).toMatchObject({ inscrito: true, convidado: false, googleEmail: 'Ana@gmail.com' });

  await sql`update beta_testers set convidado_em = now() where user_id = ${tester.id}`;
  await tester.api(BETA, { googleEmail: 'ana@gmail.com' });
  await leave(stranger);
  expect(await state()).toMatchObject({ inscrito: true, convidado: true, inicio: expect.any(String) });

  await leave(tester);
  expect(await state()).toMatchObject({ inscrito: false, convidado: false });

  await tester.api(BETA, { googleEmail: 'ana@gmail.com' });
  expect(await state()).toMatchObject({ inscrito: true, convidado: false });
});

test('the share example is a public therapist', async () => {
  const { api, supabase } = visitor();
  const { perfil } = (await api('/api/app/partilha-exemplo')).body;
  const { data } = await supabase.from('massagistas_publicos').select('full_name').eq('slug', perfil.slug);
  expect(data).toEqual([{ full_name: perfil.nome }]);
});
