import { readSecrets } from '../embedded/secrets';
import type { About } from '../http/devTools';
import { createSql } from '../kit/sql';

/** The backend under test. Nothing in this folder needs Jest, so browser tests use it too. */
export function backendUrl() {
  const url = process.env.QUORELA_URL;
  if (!url) throw new Error('Set QUORELA_URL to the address of a running local backend.');
  return url;
}

export const about = async (): Promise<About> => (await fetch(`${backendUrl()}/dev/about`)).json();

const secretKeys = new Map<string, string>();

async function secretKey() {
  const key = secretKeys.get(backendUrl()) ?? (await readSecrets((await about()).dataDir)).secretKey;
  secretKeys.set(backendUrl(), key);
  return key;
}

const remoteSql = (tryAs?: string) =>
  createSql(async (text, params) => {
    const response = await fetch(`${backendUrl()}/dev/sql`, {
      method: 'POST',
      headers: { apikey: await secretKey() },
      body: JSON.stringify({ text, params, tryAs }),
    });
    const { ok, rows, code, message } = await response.json();
    if (!ok) throw Object.assign(new Error(message), { code });
    return rows;
  });

/** Runs as the superuser, each statement in a transaction of its own. */
export const sql = remoteSql();

/** Runs with that user's rights, and keeps no change. */
export const trySqlAs = (userId: string) => remoteSql(userId);
