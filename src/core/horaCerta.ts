import { createStore } from './store';

/** A reply tells the time in whole seconds, and a clock that is off by this little harms nobody. */
const FOLGA_MS = 5000;

/** How far the server's clock is ahead of the device's, which people also set by hand. */
export const avancoDoServidor = createStore(0);

/** The time on the server's clock, by which it judges every deadline. */
export const horaCerta = (noAparelho = Date.now()): number => noAparelho + avancoDoServidor.get();

/** Until when a read that was asked for at `pedidaEm` surely knows what happened. */
export const sabidoAte = (pedidaEm: number): number => pedidaEm - FOLGA_MS;

/** Sets the clock by a reply, which was written at some moment since `pedidaEm`. A browser hides its time. */
export function acertarRelogio({ headers }: Response, pedidaEm: number): void {
  const escritaEm = Date.parse(headers.get('Date') ?? '');
  const minimo = escritaEm - Date.now();
  const maximo = escritaEm - pedidaEm;
  const atual = avancoDoServidor.get();
  if (atual < minimo - FOLGA_MS || atual > maximo + FOLGA_MS) avancoDoServidor.set(minimo);
}
