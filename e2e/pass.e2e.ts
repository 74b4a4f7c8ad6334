import { newClient, newTherapist } from '../server/testing/accounts';
import { newBooking } from '../server/testing/bookings';
import { expect, test } from './fixtures';

async function clientWithOneSession() {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  await newBooking(client, therapist, 'concluida');
  return client;
}

test('a client sees their rise once and opens the reward that waits', async ({ open }) => {
  const client = await clientWithOneSession();
  const page = await open(client, '/cliente/caminho', {
    storage: { [`quorela.passe.nivelVisto.cliente.${client.id}`]: '0' },
  });

  await expect(page.getByText('Tens 1 prémio à tua espera')).toBeVisible();
  await page.getByRole('button', { name: 'Ver a minha reputação' }).click();
  await page.getByRole('button', { name: 'Cliente conhecido · Pele Teal · Toca para abrir' }).click();
  await expect(page.getByRole('dialog', { name: 'Recompensa desbloqueada!' })).toContainText('Pele Teal');
  await page.getByRole('button', { name: 'Excelente!' }).click();
  await expect(page.getByRole('button', { name: 'Abrir 1 prémio' })).toBeHidden();

  await page.reload();
  await expect(page.getByText('Ganho', { exact: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a reward that fails to open keeps waiting', async ({ open }) => {
  const page = await open(await clientWithOneSession(), '/cliente/caminho', { reducedMotion: 'reduce' });
  const button = page.getByRole('button', { name: 'Abrir 1 prémio' });

  await page.route('**/api/app/passe', (route) => route.abort(), { times: 2 });
  await button.click();
  await expect(page.getByRole('alert')).toHaveText(/^Ficámos sem resposta/);

  await button.click();
  await expect(page.getByText('Recompensa desbloqueada!')).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
});

test('milestones stand in for the pass only while it is closed', async ({ open }) => {
  const [client, closed, opened] = await Promise.all([
    newClient({ passe_aberto: false }),
    newTherapist({ profile: { passe_aberto: false } }),
    newTherapist(),
  ]);
  await newBooking(client, closed, 'concluida');

  const page = await open(closed, '/massagista/marcos');
  await expect(page.getByText('Faltam 9 massagens para Em movimento')).toBeVisible();
  await expect(page.getByText('Marco secreto')).toHaveCount(2);

  await expect(await open(opened, '/massagista/marcos')).toHaveURL(/\/massagista\/caminho$/);
  await expect(await open(client, '/cliente/caminho')).toHaveURL(/\/cliente$/);
});
