import { settings } from '@/core/settings';
import { storage } from '@/platform/storage';
import { DAY_MS } from '@/rules/time/units';

const PREFIXO = 'quorela_agenda_offline';

/** @public */
export const JANELA_OFFLINE_DIAS = 7;

/** `versao` is of the app that wrote it, whose data may have had another shape. */
export type CopiaDaAgenda<T> = { dados: T; quando: number; versao: string };

/** @public */
export function limiteDaJanela(): string {
  return new Date(Date.now() + JANELA_OFFLINE_DIAS * DAY_MS).toISOString();
}

export function guardarAgenda(id: string, dados: unknown): Promise<void> {
  return storage.setJson(`${PREFIXO}:${id}`, { quando: Date.now(), versao: settings.appVersion, dados });
}

/** A missing or damaged copy reads as null. */
export async function lerAgenda<T>(id: string): Promise<CopiaDaAgenda<T> | null> {
  const copia = await storage.getJson<CopiaDaAgenda<T>>(`${PREFIXO}:${id}`);
  return copia?.dados ? copia : null;
}

/** Removes the copies of every account that has used this device. */
export function limparAgendaOffline(): Promise<void> {
  return storage.removeByPrefix(PREFIXO);
}
