import type { Page } from '@playwright/test';
import { newClient, newTherapist } from '../server/testing/accounts';
import { expect, test, unique } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const box = (page: Page, name: string) => page.getByRole('textbox', { name });

async function say(page: Page, text: string) {
  await box(page, 'Escreve para a sala…').fill(text);
  await button(page, 'Enviar').click();
}

test('a message arrives live, a minimised room counts the next, and reactions are kept or rolled back', async ({
  open,
}) => {
  const [writer, reader] = await Promise.all([
    open(await newTherapist(), '/falar?sala=no'),
    open(await newClient(), '/falar?sala=no'),
  ]);
  await expect(button(reader, 'Sala Norsk')).toBeVisible();
  await expect(reader).toHaveURL(/\/falar$/);

  await expect(box(writer, 'Escreve para a sala…')).toHaveAttribute('maxlength', '2000');
  await say(writer, 'Liga-me: 912 345 678');
  await expect(writer.getByRole('alert')).toContainText('tem um número de telefone');
  const greeting = unique('God morgen');
  await say(writer, greeting);
  await expect(reader.getByText(greeting)).toBeVisible();

  const bubbleIn = (page: Page) => page.getByText(greeting).locator('..');
  await bubbleIn(reader).getByRole('button', { name: 'Reagir' }).click();
  await Promise.all([reader.waitForResponse('**/comunidade/acoes'), button(reader, 'Paz').click()]);
  await writer.reload();
  await writer.route('**/comunidade/acoes', (route) => route.abort());
  await Promise.all([
    writer.waitForEvent('requestfailed', (request) => request.url().endsWith('/acoes')),
    bubbleIn(writer).getByRole('button', { name: 'Paz: 1 reação' }).click(),
  ]);
  await expect(bubbleIn(writer).getByRole('button', { name: 'Paz: 1 reação' })).toBeVisible();

  await button(reader, 'Mais opções da sala').click();
  await button(reader, /Minimizar a sala/).click();
  await expect(button(reader, /^Voltar à sala/)).toBeVisible();
  // The bubble may still be joining the room when the first one is sent.
  await expect(async () => {
    await say(writer, 'Ainda aí?');
    await expect(button(reader, /Voltar à sala Norsk — \d+ por ler/)).toBeVisible({ timeout: 3000 });
  }).toPass();
  await button(reader, /^Voltar à sala/).click();
  await expect(reader.getByText('Ainda aí?', { exact: true }).first()).toBeVisible();
});

test('a client who asks for the professional room lands in the global one', async ({ open }) => {
  const page = await open(await newClient(), '/falar?sala=profissional');
  await button(page, 'Sala Global').click();
  await expect(page.getByText('Todas as línguas, uma sala')).toBeVisible();
  await expect(page.getByText('Entre profissionais')).toHaveCount(0);
});

test('a question is asked, answered, voted on and accepted', async ({ open }) => {
  const title = unique('Quanta água bebo depois?');
  const asker = await open(await newClient(), '/comunidade?aba=forum');
  await button(asker, 'Fazer uma pergunta').click();
  await box(asker, 'A pergunta, numa frase').fill(title);
  await box(asker, 'Explica o contexto').fill('Ouvi dizer que faz bem.');
  await button(asker, 'Publicar').click();
  await expect(asker.getByText('Ainda ninguém respondeu.')).toBeVisible();

  const helper = await open(await newTherapist(), '/comunidade?aba=forum');
  await helper.getByText(title).click();
  await box(helper, 'A tua resposta').fill('A que te apetecer.');
  await button(helper, 'Responder').click();
  await expect(helper.getByText('1 resposta')).toBeVisible();
  await Promise.all([
    helper.waitForResponse('**/votar'),
    button(helper, /^Votar/)
      .first()
      .click(),
  ]);

  await asker.reload();
  await expect(button(asker, /^Votar/).first()).toHaveText('1');
  await button(asker, 'Isto respondeu-me').click();
  await expect(asker.getByText('Esta respondeu')).toBeVisible();
  await expect(asker.getByText('Não há outras respostas.')).toBeVisible();
});

test('an article is published, and a comment on it written, edited and deleted', async ({ open }) => {
  const title = unique('A arte de abrandar');
  const author = await open(await newTherapist(), '/comunidade?aba=artigos');
  await button(author, 'Publicar novo artigo').click();
  await box(author, 'O título').fill(title);
  await box(author, 'O artigo').fill(`${'Respira fundo. '.repeat(30)}\n\nPor onde começar\n\nPelos ombros.`);
  const cover = box(author, 'Endereço da imagem de capa (opcional)');
  await cover.fill('http://exemplo.pt/capa.jpg');
  await button(author, 'Publicar').click();
  await expect(author.getByRole('alert')).toContainText('começado por https://');
  await cover.clear();
  await button(author, 'Publicar').click();
  await expect(author.getByRole('heading', { name: 'Por onde começar' })).toBeVisible();

  const reader = await open(await newClient(), new URL(author.url()).pathname);
  await box(reader, 'Escreve o teu comentário…').fill('Gostei muito');
  await button(reader, 'Comentar').click();
  await button(reader, 'Editar').click();
  await box(reader, 'Editar').fill('Adorei');
  await button(reader, 'Guardar').click();
  await expect(reader.getByText('editado')).toBeVisible();
  await expect(reader.getByText('Adorei')).toBeVisible();

  await button(reader, 'Apagar').click();
  await reader.getByRole('alertdialog').getByRole('button', { name: 'Apagar' }).click();
  await expect(reader.getByText(/Ainda ninguém comentou/)).toBeVisible();
});
