import { recover } from '../failures';

const SLOW_MS = 2000;

/**
 * What a save builds on; null when it could not be read, and then nothing may be saved. A phone can sleep between
 * a question and its answer, so what took long is asked once more.
 */
export async function readBeforeSaving<T>(read: () => Promise<T>): Promise<T | null> {
  const askedAt = Date.now();
  const ask = () => read().catch(recover('save', null));
  const answer = await ask();
  return answer !== null && Date.now() - askedAt > SLOW_MS ? ask() : answer;
}
