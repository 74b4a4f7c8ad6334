import type { Page } from '@playwright/test';
import { minutesAgo } from '../server/kit/dates';
import { latestCode, newClient, newTherapist } from '../server/testing/accounts';
import { newBooking } from '../server/testing/bookings';
import { FAULTS, loseNextReply } from './faultyNetwork';
import { expect, test } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');

test('a request that she accepted does not stay waiting for her answer', async ({ open }) => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  await newBooking(client, therapist, 'porResponder');
  const page = await open(therapist, '/massagista/marcacoes');

  await loseNextReply(page, /booking\/respond/);
  await button(page, /^Aceitar o pedido/)
    .last()
    .click();
  await button(page, 'OK').click();
  await expect(page.getByText('Aguarda pagamento')).toBeVisible();
});

test('a flash request that she won opens for her', async ({ open }) => {
  const [client, therapist] = await Promise.all([
    newClient(),
    newTherapist({
      places: [{ nome: 'Barrancos', lat: 38.131, lng: -6.976 }],
      profile: { sentinel_on: true, sentinel_on_since: minutesAgo(1) },
    }),
  ]);
  await client.api('/api/app/flash/pedido', {
    zone: 'Barrancos',
    service: 'relaxamento',
    duration: 60,
    location: 'espaco-massagista',
    note: null,
    address: null,
    preferred: null,
  });
  const page = await open(therapist, '/massagista/relampago');

  await loseNextReply(page, /accept_flash_request/);
  await button(page, /^Aceitar: .*Barrancos/).click();
  await button(page, /^Aceitar pedido: /).click();
  await expect(page.getByText(/À espera do pagamento/)).toBeVisible();
});

test('a deletion keeps its code through a network fault, and is told as done when it was', async ({
  open,
}) => {
  const client = await newClient();
  const page = await open(client, '/conta');
  await button(page, 'Enviar email de confirmação').click();
  await expect(button(page, 'Verificar código')).toBeVisible();
  await page.getByLabel('Código do email').fill(await latestCode(client.email));

  await page.route(/auth\/v1\/verify/, FAULTS['a dead backend'], { times: 1 });
  await button(page, 'Verificar código').click();
  await expect(alert(page)).toContainText('Não foi possível concluir');
  await button(page, 'OK').click();
  await button(page, 'Verificar código').click();

  await loseNextReply(page, /api\/app\/conta/);
  await button(page, 'Eliminar definitivamente').click();
  await alert(page).getByRole('button', { name: 'Eliminar definitivamente' }).click();
  await expect(alert(page)).toContainText('A tua conta foi eliminada.');
  await expect(page).toHaveURL('/');
});
