import { detetarContactos, type OpcoesDosContactos } from '@/rules/contacts/detetarContactos';

/** From a setting and never from the request, whose `Host` is the sender's to choose. */
const OWN_HOST = new URL(process.env.EXPO_PUBLIC_WEB_ORIGIN || 'http://localhost').host;

export const findContacts = (text: string, options?: OpcoesDosContactos) =>
  detetarContactos(text, OWN_HOST, options);
