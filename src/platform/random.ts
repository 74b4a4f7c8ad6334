import { getRandomValues } from 'expo-crypto';

/** Cryptographically secure. Not `getRandomBytes`, which may fall back to `Math.random` in development. */
export function randomBytes(length: number): Uint8Array {
  return getRandomValues(new Uint8Array(length));
}
