import { bytesToHex } from '@noble/ciphers/utils.js';
import { getRandomValues } from 'expo-crypto';

/** Cryptographically secure. Not `getRandomBytes`, which may fall back to `Math.random` in development. */
export function randomBytes(length: number): Uint8Array {
  return getRandomValues(new Uint8Array(length));
}

/** Not expo-crypto's own, which fails in a browser that is neither on https nor on localhost. */
export function randomUuid(): string {
  const hex = bytesToHex(randomBytes(16));
  const variant = '89ab'[Number.parseInt(hex.charAt(16), 16) % 4];
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-${variant}${hex.slice(17, 20)}-${hex.slice(20)}`;
}
