import type { Page } from '@playwright/test';
import { minutesAgo } from '../server/kit/dates';
import { latestCode, newClient, newTherapist } from '../server/testing/accounts';
import { sql } from '../server/testing/backend';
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

test('what is sent again is there once, and the same words sent anew are another message', async ({
  open,
}) => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  const booking = await newBooking(client, therapist, 'paga');
  const stored = () => sql`select body from messages where booking_id = ${booking.id}`;
  const page = await open(client, `/mensagens/${booking.id}`);
  const draft = page.getByRole('textbox');
  const failure = page.getByText(/^Não foi possível enviar a mensagem/);

  await loseNextReply(page, /message\/send/);
  await draft.fill('ok');
  await button(page, 'Enviar').click();
  await expect(failure).toBeVisible();
  await button(page, 'Enviar').click();
  await expect(draft).toBeEmpty();
  expect(await stored()).toHaveLength(1);

  await loseNextReply(page, /message\/send/);
  await draft.fill('ok');
  await button(page, 'Enviar').click();
  await expect(failure).toBeVisible();
  expect(await stored()).toHaveLength(2);
  await draft.clear();
  await draft.fill('ok');
  await button(page, 'Enviar').click();
  await expect(draft).toBeEmpty();
  expect(await stored()).toHaveLength(3);
});

test('a question, its answer, an article, a comment and a chat message are published once', async ({
  open,
}) => {
  const therapist = await newTherapist();
  const page = await open(therapist, '/comunidade/perguntas/nova');
  const box = (name: string) => page.getByRole('textbox', { name });
  async function sendTwice(name: string, endpoint: RegExp) {
    await loseNextReply(page, endpoint);
    await button(page, name).click();
    await expect(page.getByText(/^Não (foi possível|deu)/)).toBeVisible();
    await button(page, name).click();
  }

  await box('A pergunta, numa frase').fill('Quanta água bebo depois?');
  await box('Explica o contexto').fill('Ouvi dizer que faz bem.');
  await sendTwice('Publicar', /comunidade\/topicos/);
  await box('A tua resposta').fill('A que me apetecer.');
  await sendTwice('Responder', /comunidade\/respostas/);
  await expect(page.getByText('1 resposta')).toBeVisible();

  await page.goto('/comunidade/artigos/novo');
  await box('O título').fill('A arte de abrandar');
  await box('O artigo').fill('Respira fundo. '.repeat(30));
  await sendTwice('Publicar', /comunidade\/artigos/);
  await box('Escreve o teu comentário…').fill('Obrigada por lerem');
  await sendTwice('Comentar', /comunidade\/acoes/);
  await expect(box('Escreve o teu comentário…')).toBeEmpty();

  await page.goto('/falar?sala=da');
  await box('Escreve para a sala…').fill('Hej');
  await sendTwice('Enviar', /comunidade\/pulso/);
  await expect(box('Escreve para a sala…')).toBeEmpty();

  expect(
    await sql.one`
      select (select count(*)::int from comunidade_topicos where autor_id = ${therapist.id}) as topics,
        (select count(*)::int from comunidade_respostas where autor_id = ${therapist.id}) as answers,
        (select count(*)::int from artigos where autor_id = ${therapist.id}) as articles,
        (select count(*)::int from noticia_comentarios where autor_id = ${therapist.id}) as comments,
        (select count(*)::int from pulso_mensagens where autor_id = ${therapist.id}) as messages`,
  ).toEqual({ topics: 1, answers: 1, articles: 1, comments: 1, messages: 1 });
});

test('a vote and a reaction that are pressed again are given, and can still be taken back', async ({
  open,
}) => {
  const [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  const { id } = await sql.insert('comunidade_topicos', {
    autor_id: therapist.id,
    canal: 'aberta',
    tipo: 'pergunta',
    titulo: 'Uma pergunta',
    corpo: 'Com o seu contexto.',
  });
  const votes = () => sql`select from comunidade_votos where user_id = ${client.id}`;
  const page = await open(client, `/comunidade/perguntas/${id}`);
  const vote = button(page, 'Votar').first();
  const press = () => Promise.all([page.waitForResponse('**/votar'), vote.click()]);

  await loseNextReply(page, /comunidade\/votar/);
  await Promise.all([page.waitForEvent('requestfailed'), vote.click()]);
  await expect(vote).toHaveText('0');
  expect(await votes()).toHaveLength(1);
  await press();
  await expect(vote).toHaveText('1');
  expect(await votes()).toHaveLength(1);
  await press();
  await expect(vote).toHaveText('0');
  expect(await votes()).toHaveLength(0);

  const greeting = `Hej ${id.replace(/[\d-]/g, '')}`;
  await sql.insert('pulso_mensagens', { canal: 'da', corpo: greeting, autor_id: therapist.id });
  const reactions = () => sql`select from comunidade_reacoes where user_id = ${client.id}`;
  await page.goto('/falar?sala=da');
  const bubble = page.getByText(greeting).locator('..');
  async function react() {
    await bubble.getByRole('button', { name: 'Reagir' }).click();
    await button(page, 'Paz').click();
  }
  await loseNextReply(page, /comunidade\/acoes/);
  await Promise.all([page.waitForEvent('requestfailed'), react()]);
  expect(await reactions()).toHaveLength(1);
  await Promise.all([page.waitForResponse('**/acoes'), react()]);
  expect(await reactions()).toHaveLength(1);
  await Promise.all([
    page.waitForResponse('**/acoes'),
    bubble.getByRole('button', { name: 'Paz: 1 reação' }).click(),
  ]);
  expect(await reactions()).toHaveLength(0);
});

test('a report that is sent again keeps its screenshot, and arrives once', async ({ open }) => {
  const client = await newClient();
  const page = await open(client, '/acessibilidade');
  await button(page, 'Enviar feedback').click();
  await page.getByRole('dialog').getByRole('textbox').fill('Letras maiores, por favor.');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Anexar print').click();
  await (await chooser).setFiles('assets/app/favicon.png');
  await expect(button(page, 'Print anexado ✓')).toBeVisible();

  await loseNextReply(page, /api\/feedback/);
  await button(page, 'Enviar').click();
  await button(page, 'OK').click();
  await button(page, 'Enviar').click();
  await expect(page.getByRole('heading', { name: 'Obrigado!' })).toBeVisible();
  expect(
    await sql`
      select o.bucket_id from feedback f left join storage.objects o on o.name = f.screenshot_path
      where f.user_id = ${client.id}`,
  ).toEqual([{ bucket_id: 'feedback' }]);
});
