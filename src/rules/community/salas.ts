import { LOCALE_LABELS, type Locale, READY_LOCALES } from '@/rules/locales';
import type { Row } from '@/rules/records/database';

/** The room for everybody, in every language. */
export const CANAL_GLOBAL = 'global';
/** The room of verified therapists and the house account. */
export const CANAL_PROFISSIONAL = 'profissional';

/** A chat room: the two above, or one per language. */
export type PulsoSala = PulsoCanal['canal'];

export const SALAS_DO_PULSO: readonly PulsoSala[] = [CANAL_GLOBAL, CANAL_PROFISSIONAL, ...READY_LOCALES];

/** Where a message to every room goes. */
export const SALAS_ABERTAS = SALAS_DO_PULSO.filter((sala) => sala !== CANAL_PROFISSIONAL);

export function salaValida(valor: unknown): valor is PulsoSala {
  return SALAS_DO_PULSO.some((sala) => sala === valor);
}

/** A row of the view `pulso_canais`. */
export type PulsoCanal = Row<'pulso_canais'>;

/** How many of a room's newest messages the chat loads. */
export const JANELA_DO_CHAT = 100;
/** For how long the author of a comment may still edit it. */
export const JANELA_DE_EDICAO_MS = 5 * 60_000;

/** The event broadcast on a room's topic for every new message. */
export const EVENTO_DE_MENSAGEM = 'mensagem';

export function topicoDaSala(sala: string): string {
  return `pulso:${sala}`;
}

/** A room's display name. `t` translates the namespace "comunidade". */
export function nomeDaSala(canal: string, t: (key: 'pulso.global' | 'pulso.profissional') => string): string {
  if (canal === CANAL_GLOBAL) return t('pulso.global');
  if (canal === CANAL_PROFISSIONAL) return t('pulso.profissional');
  return Object.hasOwn(LOCALE_LABELS, canal) ? LOCALE_LABELS[canal as Locale] : canal.toUpperCase();
}
