import { bucket, endpoint, hiddenRows, ownRows, procedure, publicRows } from '../kit/access';

const PROFILE_WRITES =
  'update(role, full_name, avatar_url, declared_gender, accepts_gender, discoverable, payout_option, pais, sentinel_on, sentinel_on_since)';

export const access = [
  ownRows('profiles', 'cliente', { writes: PROFILE_WRITES }),
  ownRows('termos_aceites', 'cliente'),
  ownRows('beta_testers', 'cliente', {
    writes: 'update(saiu_em)',
    row: ({ client }) => ({ user_id: client.id, google_email: 'a@b.test' }),
  }),
  hiddenRows('push_tokens'),
  hiddenRows('given_answers'),
  hiddenRows('feedback'),
  publicRows('pulso_canais'),
  procedure('aceitar_termos', 'users'),
  bucket('feedback', 'drop-box'),
  endpoint('GET /api/app/version', 'everyone'),
  endpoint('POST /api/app/revisao-loja', 'everyone'),
  endpoint('POST /api/locale', 'everyone', () => ({ locale: 'en' })),
  endpoint('POST /api/app/push/token', 'everyone', ({ client }) => ({ token: client.id, platform: 'ios' })),
  endpoint('DELETE /api/app/push/token', 'everyone', async ({ client }, sql) => {
    await sql.insert('push_tokens', { token: client.id, user_id: client.id, platform: 'ios' });
    return { token: client.id };
  }),
  endpoint('POST /api/feedback', 'everyone', () => ({ kind: 'bug', message: 'Não abre' })),
];
