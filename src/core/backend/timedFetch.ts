import { NetworkError } from '@/core/failures';

const ANSWER_WITHIN_MS = 30_000;

const send: typeof fetch = (input, init) =>
  fetch(input, init).catch((cause) => Promise.reject(new NetworkError(cause)));

/**
 * `fetch` that fails when the server stays silent, as Android's would wait for ever. It leaves alone a request
 * that brings its own signal, and the file store, where an upload may rightly take longer.
 */
export const timedFetch: typeof fetch = (input, init) => {
  if (init?.signal || String(input).includes('/storage/v1/')) return send(input, init);
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), ANSWER_WITHIN_MS);
  return send(input, { ...init, signal: controller.signal }).finally(() => clearTimeout(timer));
};
