import fs from 'node:fs/promises';
import path from 'node:path';
import { createSql, type Sql } from '../kit/sql';
import { diskStorage } from './diskStorage';
import { createFiles, type Files } from './files';
import type { Inbox } from './inbox';
import { openDatabase } from './openDatabase';
import { PUBLISHABLE_KEY, type Secrets } from './secrets';
import { findSession } from './sessions';

export type Supabase = Awaited<ReturnType<typeof openSupabase>>;
export type Transaction = { sql: Sql; files: Files; exec(script: string): Promise<unknown> };

type Options = { dataDir: string; url: string; secrets: Secrets; inbox: Inbox };

const CODE_LENGTH = 8;

const sqlOn = (database: { query(text: string, params: unknown[]): Promise<{ rows: unknown[] }> }) =>
  createSql(async (text, params) => (await database.query(text, params)).rows);

/** Supabase's embeddable server (auth, REST and storage) on a database in the data folder. */
export async function openSupabase({ dataDir, url, secrets, inbox }: Options) {
  // Lite is an ES module only, and this project runs as CommonJS.
  const { App, setExperimental } = await import('@supabase/lite');
  setExperimental('storage', true);
  const connection = await openDatabase(path.join(dataDir, 'postgres'));
  const storage = diskStorage(path.join(dataDir, 'files'));
  const lite = new App({
    connection,
    api: { external_url: url },
    storage: { enabled: true },
    // Left out, the keys would let any key pass and the JWT secret would be a published one.
    auth: {
      enabled: true,
      site_url: url,
      jwt_secret: secrets.jwtSecret,
      publishable_key: PUBLISHABLE_KEY,
      secret_key: secrets.secretKey,
      email: { otp_length: CODE_LENGTH },
    },
    options: { drivers: { email: inbox }, server: { admin: false, disableStudio: true } },
  });
  lite._storageAdapter = storage;
  // Lite warns here against using its storage in production, which this backend never is.
  const { warn } = console;
  console.warn = () => {};
  await lite.init().finally(() => Object.assign(console, { warn }));
  await lite.ensureSystemSchema();
  await connection.driver.exec(await fs.readFile(path.join(__dirname, 'platform.sql'), 'utf8'));

  // There is one Postgres session, and lite switches its role per request: work that overlapped
  // would run in another's transaction, with another's rights. The queue is not re-entrant.
  let tail: Promise<unknown> = Promise.resolve();
  function inTurn<T>(work: () => Promise<T>): Promise<T> {
    const result = tail.then(work);
    tail = result.catch(() => {});
    return result;
  }

  return {
    url,
    fetch: (request: Request) => inTurn(async () => lite.fetch(request)),

    /** Runs as the superuser, past every row rule. `origin` is where signed addresses point. */
    transaction: <T>(work: (transaction: Transaction) => Promise<T>, origin = url) =>
      inTurn(() =>
        connection.driver.transaction((tx) => {
          const sql = sqlOn(tx);
          const files = createFiles(sql, storage, secrets.jwtSecret, origin);
          return work({ sql, files, exec: (script) => tx.exec(script) });
        }),
      ),

    sessionOf: (authorization: string) =>
      inTurn(() => findSession(sqlOn(connection.driver), secrets.jwtSecret, authorization)),

    forgetSchema: () => inTurn(() => connection.clearSchemaCache()),
    close: () => inTurn(() => connection.close()),
  };
}
