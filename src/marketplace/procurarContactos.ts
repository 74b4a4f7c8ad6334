import { settings } from '@/core/settings';
import { detetarContactos, type ResultadoDosContactos } from '@/rules/contacts/detetarContactos';

/** Scans a text that one party wrote for the other for ways to leave the platform. */
export function procurarContactos(text: string): ResultadoDosContactos {
  return detetarContactos(text, settings.webHost);
}
