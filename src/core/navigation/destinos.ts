import type { Href } from 'expo-router';

/** An address inside the app that was only known at run time. */
export type Endereco = Extract<Href, string>;

type Talvez = string | null | undefined;

/** @public The cookie in which the web site's sign-in carries the destination. */
export const COOKIE_DESTINO = 'quorela_next';
/** @public Lifetime of that cookie, in seconds. */
export const DESTINO_MAX_AGE = 600;

const COMPRIMENTO_MAXIMO = 512;
/** Paths are resolved only to see whether they leave their origin, so any origin serves. */
const ORIGEM = 'https://quorela.invalid';

const temControlo = (texto: string) => [...texto].some((letra) => letra < ' ' || letra === '\u007f');

/** The gate for every `next` parameter: the normalised path when it stays inside the app, else null. */
export function destinoSeguro(path: Talvez): Endereco | null {
  // A parameter repeated in the address reaches us as an array.
  if (typeof path !== 'string' || path.length > COMPRIMENTO_MAXIMO) return null;
  if (!/^\/(?![/\\])/.test(path) || temControlo(path)) return null;
  try {
    const url = new URL(path, ORIGEM);
    // Dropping dot segments can uncover a second slash: "/.//other.host" becomes "//other.host".
    if (url.origin !== ORIGEM || url.pathname.startsWith('//')) return null;
    return `${url.pathname}${url.search}${url.hash}` as Endereco;
  } catch {
    return null;
  }
}

export function areaDoPapel(role: Talvez): Endereco {
  if (role === 'massagista') return '/massagista';
  return role === 'cliente' ? '/cliente' : '/escolher-papel';
}

/** What a visitor asks for from the open pages. The other screens behind the sign-in are somebody's own. */
const PEDIDO_DE_VISITANTE = /^\/cliente\/(procurar|lista|massagista|marcar)\b/;

/** The sign-in screen, with a way back to `path`, unless that would lead the next person to the last one's screen. */
export function loginCom(path: string, signedOut = false): Endereco {
  if (signedOut && !PEDIDO_DE_VISITANTE.test(path)) return '/login';
  return `/login?next=${encodeURIComponent(path)}`;
}

/** The role choice, carrying `extra` (a ready-made query pair) and `next` when that is safe. */
export function escolherPapelCom(next: Talvez, extra?: string): Endereco {
  const seguro = destinoSeguro(next);
  const query = [extra, seguro && `next=${encodeURIComponent(seguro)}`].filter(Boolean).join('&');
  return query ? `/escolher-papel?${query}` : '/escolher-papel';
}

export function destinoDepoisDoLogin(next: Talvez, role: Talvez): Endereco {
  if (!role) return escolherPapelCom(next);
  return destinoSeguro(next) ?? areaDoPapel(role);
}

/** A new therapist always starts in their own area, where the set-up steps wait. */
export function destinoDepoisDoPapel(next: Talvez, role: Talvez): Endereco {
  return (role === 'cliente' ? destinoSeguro(next) : null) ?? areaDoPapel(role);
}
