import type { Locator, Page } from '@playwright/test';
import { lisbonDay } from '../server/kit/dates';
import { latestCode, newClient, newTherapist } from '../server/testing/accounts';
import { sql } from '../server/testing/backend';
import { newBooking } from '../server/testing/bookings';
import { expect, test, unique } from './fixtures';

const LAPTOP = { width: 1440, height: 900 };
/** A laptop's window at 400 %. */
const ZOOMED = { width: 320, height: 256 };
const MOST_STOPS = 80;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Tabs to a control, which nothing may then cover, and presses a key on it. */
async function use(control: Locator, key = 'Enter') {
  const { keyboard } = control.page();
  await expect(control).toBeEnabled();
  for (let stop = 0; stop < MOST_STOPS; stop++) {
    if (await control.evaluate((node) => node === document.activeElement)) break;
    await keyboard.press('Tab');
  }
  await expectToShowFocus(control);
  await keyboard.press(key);
}

async function expectToShowFocus(control: Locator) {
  await expect(control).toBeFocused();
  await expect.poll(() => control.evaluate(isUncovered)).toBe(true);
}

function isUncovered(node: Element) {
  const { x, width, bottom } = node.getBoundingClientRect();
  return node.contains(document.elementFromPoint(x + width / 2, bottom - 4));
}

async function book(page: Page) {
  const today = button(page, new RegExp(`^Dia ${Number(lisbonDay(0).slice(8))},`));
  await use(today);
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expectToShowFocus(today);
  await page.keyboard.press('Enter');
  for (const step of ['Dia seguinte', 'Relaxamento, desde 60 €', '15:00', 'Continuar · 15:00']) {
    await use(button(page, step));
  }
  await expect(page.getByRole('heading', { name: 'O teu dia' })).toBeFocused();
  await use(button(page, 'Pedir marcação · 60 €'));
  await expect(page.getByRole('heading', { name: 'Pedido enviado a Teresa Teclas' })).toBeVisible();
}

/** Backwards is the way that leads from a dialog into the screen beneath it. */
async function expectToHoldFocus(dialog: Locator) {
  const focusWithin = dialog.and(dialog.page().locator(':focus-within'));
  for (let stop = 0; stop < 5; stop++) {
    await expect(focusWithin).toBeVisible();
    await dialog.page().keyboard.press('Shift+Tab');
  }
}

test('on a laptop, a client signs in, accepts the terms, finds a therapist and books by keyboard alone', async ({
  open,
}) => {
  test.slow();
  const [client] = await Promise.all([
    newClient({ created_at: '2020-01-01T00:00:00Z' }),
    newTherapist({
      profile: { full_name: 'Teresa Teclas' },
      places: [{ nome: 'Mirandela', lat: 41.485, lng: -7.182 }],
    }),
  ]);
  const page = await open(null, '/cliente/lista', { firstRun: true, viewport: LAPTOP });
  await expect(page).toHaveURL(/login/);
  await expect(page.getByTestId('splash')).toHaveCount(0);
  await expectToHoldFocus(page.getByRole('dialog'));
  await use(button(page, 'Agora não'));

  const role = page.getByRole('radio', { name: 'Sou cliente' });
  await use(role, 'Space');
  await expect(role).toBeChecked();
  await use(page.getByRole('textbox', { name: 'Email' }), 'End');
  await page.keyboard.type(`${client.email}\n`);
  await expect(page.getByRole('textbox', { name: /^Código/ })).toBeFocused();
  await page.keyboard.type(`${await latestCode(client.email)}\n`);

  const zone = page.getByRole('textbox', { name: 'Zona' });
  await expect(zone).toBeVisible();
  const terms = page.getByRole('dialog', { name: 'Atualizámos os nossos Termos' });
  await expectToHoldFocus(terms);
  const opened = page.context().waitForEvent('page');
  await use(terms.getByRole('link'));
  await (await opened).close();
  await use(terms.getByRole('checkbox'), 'Space');
  await use(button(page, 'Continuar'));
  await expect(terms).toHaveCount(0);

  await use(zone, 'End');
  await page.keyboard.type('Mirandela\n');
  const card = button(page, /Teresa Teclas.*km/).first();
  await expect(card).toBeVisible();
  expect((await card.boundingBox())?.width).toBeLessThan(600);
  await use(card);
  await use(button(page, 'Como a Quorela te protege'));
  await use(button(page, 'Marcar'));

  await book(page);
});

test('at 400 %, a client books by keyboard alone', async ({ open }) => {
  const [client, therapist] = await Promise.all([
    newClient(),
    newTherapist({ profile: { full_name: 'Teresa Teclas' } }),
  ]);
  const page = await open(client, `/cliente/marcar/${therapist.id}`, { viewport: ZOOMED });
  const days = button(page, /^Dia \d/);
  for (const day of [days.first(), days.nth(14), days.last()]) {
    await use(day);
    await use(button(page, 'Dia anterior'), 'Escape');
    await expectToShowFocus(day);
  }
  await book(page);
});

test('at 400 %, a new message leaves the composer in its place', async ({ open }) => {
  const page = await open(await newTherapist(), '/comunidade', { viewport: ZOOMED });
  const composer = page.getByRole('textbox');
  const message = unique('Olá');
  await use(composer, 'End');
  await page.keyboard.type(message);
  const place = await composer.boundingBox();
  await use(button(page, 'Enviar'));
  await expect(page.getByText(message, { exact: true })).toBeInViewport();
  expect(await composer.boundingBox()).toEqual(place);
});

test('the keys scroll a conversation the way they point', async ({ open }) => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  const { id } = await newBooking(client, therapist, 'paga');
  await sql`
    insert into messages (booking_id, sender_id, body, created_at)
    select ${id}, ${client.id}, 'Mensagem ' || n || ' de 30', now() - (30 - n) * interval '1 second'
    from generate_series(1, 30) n`;
  const page = await open(client, `/mensagens/${id}`);
  const latest = page.getByText('Mensagem 30 de 30');
  const list = page.locator('[tabindex="0"]', { has: latest });

  await list.press('PageUp');
  await expect(latest).not.toBeInViewport();
  // Chromium drops a key that comes just as the scroll of another one ends.
  await expect(async () => {
    await list.press('End');
    await expect(latest).toBeInViewport({ timeout: 1000 });
  }).toPass();
});
