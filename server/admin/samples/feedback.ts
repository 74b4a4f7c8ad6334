import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Files } from '../../embedded/files';
import { hoursAgo } from '../../kit/dates';
import { seedId } from '../../kit/people';
import type { Sql } from '../../kit/sql';

const SCREENSHOT = 'exemplo.png';

const FEEDBACK = [
  [
    'rita.quintela',
    'bug',
    'novo',
    3,
    '/massagista/perfil',
    'Ao partilhar o meu link, o cartão aparece sem a minha fotografia.',
  ],
  [
    'joao.bastos',
    'ideia',
    'novo',
    30,
    '/cliente/marcacoes',
    'Gostava de poder oferecer uma massagem a outra pessoa.',
  ],
  [null, 'bug', 'novo', 100, '/login', 'O código de entrada demorou uns dez minutos a chegar.'],
  [
    'miguel.tavares',
    'ideia',
    'resolvido',
    260,
    '/massagista',
    'Dava jeito ver quanto fica para mim antes de aceitar um pedido.',
  ],
  ['eva.salgado', 'ideia', 'visto', 400, '/cliente', 'Podiam ter também aulas de ioga.'],
] as const;

export async function createFeedback(sql: Sql, files: Files) {
  await files.store(
    'feedback',
    SCREENSHOT,
    await readFile(join(__dirname, '../../public/cartao.png')),
    'image/png',
  );
  await sql.insertAll(
    'feedback',
    FEEDBACK.map(([author, kind, status, hours, page, message], index) => ({
      user_id: author && seedId(author),
      kind,
      status,
      page,
      message,
      platform: author ? 'native' : 'web',
      app_version: author && '1.0.0',
      screenshot_path: index === 0 ? SCREENSHOT : null,
      created_at: hoursAgo(hours),
    })),
  );
}
