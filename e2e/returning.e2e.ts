import type { Page } from '@playwright/test';
import { newClient, newTherapist } from '../server/testing/accounts';
import { newBooking } from '../server/testing/bookings';
import { FRESH_MS, leaveAndReturn, settled } from './browser';
import { expect, test } from './fixtures';
import { supplyMapTiles } from './mapTiles';
import { ROUTES, visitOf } from './routes';

/** These belong to the app and not to a screen, except for the last, which only finds where a link leads. */
const ONCE = [
  '/api/app/version ',
  '/rest/v1/profiles created_at',
  '/rest/v1/termos_aceites versao',
  '/rest/v1/massagistas_por_link id',
];

/** The reads that a page makes, each named by its address and columns. */
function recordReads(page: Page) {
  const reads = new Set<string>();
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (!/^\/(rest\/v1|api)\//.test(pathname)) return;
    if (request.method() !== 'GET' && !pathname.startsWith('/rest/v1/rpc/')) return;
    reads.add(`${pathname} ${searchParams.get('select') ?? ''}`);
  });
  return reads;
}

for (const route of ROUTES) {
  test(`${route.path} is read again on return, and what was typed stays`, async ({ open }) => {
    const { user, address } = await visitOf(route);
    let reads = new Set<string>();
    const page = await open(user, address, {
      reducedMotion: 'reduce',
      before: async (page) => {
        reads = recordReads(page);
        if (route.path === '/cliente/relampago/[id]') await supplyMapTiles(page);
      },
    });
    await settled(page);
    const onOpening = [...reads].filter((read) => !ONCE.includes(read));

    const boxes = page.locator('input:not([type=checkbox]), textarea').filter({ visible: true });
    for (const box of await boxes.all()) if (await box.isEditable()) await box.fill('7');
    const values = await boxes.evaluateAll((all) => all.map((box) => (box as HTMLInputElement).value));

    await page.waitForTimeout(FRESH_MS);
    reads.clear();
    await leaveAndReturn(page);
    await expect.poll(() => onOpening.filter((read) => !reads.has(read))).toEqual([]);
    await settled(page);
    expect(await boxes.evaluateAll((all) => all.map((box) => (box as HTMLInputElement).value))).toEqual(
      values,
    );
  });
}

test('a booking made on another phone shows at the next look, wherever that comes from', async ({ open }) => {
  const therapist = await newTherapist();
  const page = await open(therapist, '/massagista/marcacoes');
  const press = (tab: string) =>
    page.getByTestId('barra-global').getByRole('button', { name: tab, exact: true }).click();
  const looks = {
    'Ana Regresso': () => leaveAndReturn(page),
    'Rui Separador': () => press('Marcações'),
    'Eva Volta': () => press('Mais').then(() => press('Marcações')),
  };
  for (const [full_name, look] of Object.entries(looks)) {
    await settled(page);
    await newBooking(await newClient({ full_name }), therapist, 'porResponder');
    await page.waitForTimeout(FRESH_MS);
    await look();
    await expect(page.getByText(full_name).first()).toBeVisible();
  }
});

test('what was changed here and undone on another phone shows as it now is', async ({ open }) => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
  const profile = await open(client, `/cliente/massagista/${therapist.id}`);
  const account = await open(client, '/conta');

  await button(profile, 'Guardar').click();
  await button(account, 'Desativar conta').click();
  await account.getByRole('alertdialog').getByRole('button', { name: 'Desativar conta' }).click();
  await expect(button(profile, 'Guardado')).toBeVisible();
  await expect(button(account, 'Reativar conta')).toBeVisible();
  await settled(profile);

  await client.supabase.from('favorites').delete().eq('cliente_id', client.id);
  await client.api('/api/app/conta', { acao: 'reativar' });
  await profile.waitForTimeout(FRESH_MS);
  await Promise.all([profile, account].map(leaveAndReturn));
  await expect(button(profile, 'Guardar')).toBeVisible();
  await expect(button(account, 'Desativar conta')).toBeVisible();
});
