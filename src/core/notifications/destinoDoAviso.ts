import { compararVersoes } from '@/core/release/compararVersoes';
import { settings } from '@/core/settings';

export type NotificationData = {
  /** A route, or a web address whose path and fragment name one. */
  url?: string;
  /** "loja" announces `versao` in the store. */
  abrir?: string;
  versao?: string;
  /** The chat room that a typed reply goes to. */
  responderNaSala?: string;
};

export type NotificationTarget = { rota: string } | { loja: true };

/** Pages of the web site that have another address in the app. */
const ALIASES: Record<string, string> = {
  '/comunidade/novidades': '/novidades',
  '/admin/beta': '/admin',
};

/** A field that is not a text counts as absent. */
export function notificationData(data: Record<string, unknown>): NotificationData {
  return Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value === 'string'));
}

function caminhoDe(url: string): string {
  if (!url.startsWith('http')) return url;
  try {
    const { pathname, hash } = new URL(url);
    return pathname + hash;
  } catch {
    return '';
  }
}

/** The route for a notification's address. A fragment reaches the screen as its `to` parameter. */
export function destinoDoAviso(url: string): string | null {
  // The router would take "//host" for another site, so only a single slash opens a route.
  const partes = /^(\/(?![/\\])[^?#]*)([^#]*)#?(.*)$/s.exec(caminhoDe(url));
  if (!partes) return null;
  const [, caminho = '', query = '', fragmento] = partes;

  const rota = (ALIASES[caminho.replace(/\/+$/, '')] ?? caminho) + query;
  return fragmento ? `${rota}${query ? '&' : '?'}to=${encodeURIComponent(fragmento)}` : rota;
}

export function toqueDoAviso(
  { url, abrir, versao }: NotificationData,
  aCorrer: string = settings.appVersion,
): NotificationTarget | null {
  if (abrir === 'loja') {
    const jaInstalada = versao && aCorrer && compararVersoes(aCorrer, versao) >= 0;
    return jaInstalada ? { rota: '/novidades' } : { loja: true };
  }
  const rota = url && destinoDoAviso(url);
  return rota ? { rota } : null;
}
