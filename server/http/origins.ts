import type { Context } from 'hono';

const isLoopback = (host: string) => /^(localhost|\[?::1\]?|(::ffff:)?127(\.\d+){3})$/.test(host);

/** The app in a browser: on this computer or on the host that the request reached, at any port. */
export function isOwnOrigin(origin: string, { req }: Context) {
  const hostname = URL.parse(origin)?.hostname;
  return !!hostname && (isLoopback(hostname) || hostname === new URL(req.url).hostname);
}

/** The host name is checked too, or a web page could come in by pointing its own name at loopback. */
export function isFromThisComputer({ req, env }: Context) {
  return isLoopback(env.incoming.socket.remoteAddress) && isLoopback(new URL(req.url).hostname);
}
