import { createHash } from 'node:crypto';

export const TEST_DOMAIN = 'quorela.test';

/** The same UUID for the same name, on every install: how one seed points at another's rows. */
export function seedId(name: string) {
  const hex = createHash('sha256').update(name).digest('hex');
  return hex.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
}

/** A seeded person, by the first half of their address. */
export const person = (handle: string) => ({ id: seedId(handle), email: `${handle}@${TEST_DOMAIN}` });

export const ACCOUNTS = {
  cliente: person('cliente'),
  massagista: person('massagista'),
  admin: person('admin'),
  casa: person('casa'),
};

export type AccountName = keyof typeof ACCOUNTS;
