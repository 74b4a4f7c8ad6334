import { ACCOUNTS, type AccountName } from '../server/kit/people';
import { newTherapist, newUser, signIn, type TestUser } from '../server/testing/accounts';
import { sql } from '../server/testing/backend';

type Route = {
  /** As the route file spells it. */
  path: string;
  /** A seeded account, or a way to make someone for a screen that none of them gets to see. */
  account: AccountName | (() => Promise<TestUser>) | null;
  /** Finds a seeded value for the path's dynamic segment. */
  sample?: () => Promise<Record<string, unknown> | undefined>;
};

const { cliente, massagista } = ACCOUNTS;

const therapistId = async () => ({ id: massagista.id });

const plain = (account: Route['account'], paths: string[]): Route[] =>
  paths.map((path) => ({ path, account }));

/** Every screen of the app, with the seeded account that shows it at its fullest. */
export const ROUTES: Route[] = [
  ...plain(null, ['/', '/login', '/acessibilidade', '/beta', '/novidades']),
  ...plain('casa', ['/casa']),
  { path: '/escolher-papel', account: newUser },
  ...plain('cliente', [
    '/app-return',
    '/conta',
    '/falar',
    '/cliente',
    '/cliente/procurar',
    '/cliente/procurar-mapa',
    '/cliente/lista',
    '/cliente/caminho',
    '/cliente/marcacoes',
    '/cliente/mensagens',
    '/cliente/mais',
    '/cliente/relampago',
    '/cliente/saude',
    '/cliente/guardados',
  ]),
  { path: '/cliente/massagista/[id]', account: 'cliente', sample: therapistId },
  { path: '/cliente/marcar/[id]', account: 'cliente', sample: therapistId },
  {
    path: '/m/[slug]',
    account: 'cliente',
    sample: () => sql.one`select slug from profiles where id = ${massagista.id}`,
  },
  {
    path: '/mensagens/[id]',
    account: 'cliente',
    sample: () => sql.one`
      select id from bookings where cliente_id = ${cliente.id} and payment_status = 'paid'
      order by starts_at desc limit 1`,
  },
  {
    path: '/cliente/relampago/[id]',
    account: 'cliente',
    sample: () =>
      sql.one`select id from bookings where cliente_id = ${cliente.id} and kind = 'flash' limit 1`,
  },
  ...plain('massagista', [
    '/massagista',
    '/massagista/agenda',
    '/massagista/caminho',
    '/massagista/marcacoes',
    '/massagista/mais',
    '/massagista/gestao',
    '/massagista/editar',
    '/massagista/area-pessoal',
    '/massagista/disponibilidade',
    '/massagista/fiscalidade',
    '/massagista/fiscalidade/despesas',
    '/massagista/fiscalidade/recibo',
    '/massagista/fiscalidade/resumo',
    '/massagista/relampago',
    '/massagista/pre-visualizacao',
    '/comunidade',
    '/comunidade/aparencia',
    '/comunidade/artigos/novo',
    '/comunidade/noticias',
    '/comunidade/perguntas',
    '/comunidade/perguntas/nova',
  ]),
  {
    path: '/massagista/marcos',
    account: () => newTherapist({ profile: { passe_aberto: false, discoverable: false } }),
  },
  {
    path: '/massagista/relampago/[id]',
    account: 'massagista',
    sample: () =>
      sql.one`select id from bookings where massagista_id = ${massagista.id} and kind = 'flash' limit 1`,
  },
  {
    path: '/comunidade/noticias/[slug]',
    account: 'massagista',
    sample: () => sql.one`select slug from artigos_publicos limit 1`,
  },
  {
    path: '/comunidade/perguntas/[id]',
    account: 'massagista',
    sample: () => sql.one`select id from comunidade_topicos_publicos where canal = 'profissional' limit 1`,
  },
  ...plain('admin', [
    '/admin',
    '/admin/certificados',
    '/admin/creditos',
    '/admin/denuncias',
    '/admin/feedback',
    '/admin/penalizacoes',
    '/admin/utilizadores',
    '/admin/visitas',
  ]),
];

/** Who opens a route, and at which address. */
export async function visitOf({ path, account, sample }: Route) {
  const values = await sample?.();
  if (sample && !values) throw new Error(`The seed has no sample for ${path}.`);
  return {
    user: account && (await (typeof account === 'function' ? account() : signIn(ACCOUNTS[account].email))),
    address: path.replace(/\[(\w+)\]/, (_, name) => String(values?.[name])),
  };
}
