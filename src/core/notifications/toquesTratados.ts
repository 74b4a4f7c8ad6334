import type { Notice } from '@/platform/notifications';
import { storage } from '@/platform/storage';

const CHAVE = 'quorela_toques_tratados';
const MAX_TRATADOS = 50;

const vistosNesteProcesso = new Set<string>();

/** A push may reuse the id of the one that it replaces. */
const chaveDe = ({ id, date }: Notice) => `${id}|${date}`;

async function guardados(): Promise<string[]> {
  const chaves = await storage.getJson<string[]>(CHAVE);
  return Array.isArray(chaves) ? chaves : [];
}

/**
 * Whether a tap on this notice was acted on in an earlier run. Android keeps the tap that first opened the app, and
 * hands it over again when the user comes back by the icon after the system ended the app.
 */
export async function tratadoAntes(notice: Notice): Promise<boolean> {
  return (await guardados()).includes(chaveDe(notice));
}

/** True once per notice, on this device. */
export async function primeiroToque(notice: Notice): Promise<boolean> {
  const chave = chaveDe(notice);
  // Before any await: the listener can be handed the tap that a start has just found.
  if (vistosNesteProcesso.has(chave)) return false;
  vistosNesteProcesso.add(chave);

  const chaves = await guardados();
  if (chaves.includes(chave)) return false;
  await storage.setJson(CHAVE, [...chaves, chave].slice(-MAX_TRATADOS));
  return true;
}
