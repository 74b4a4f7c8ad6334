import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js';

/** Only for a key that encrypts a single text. Texts that share a key must each start elsewhere. */
const FIRST_COUNTER = '00000000000000000000000000000001';

/** AES-256 in counter mode, which is its own inverse. */
export function aesCtr(keyHex: string, bytes: Uint8Array, counterHex = FIRST_COUNTER): Uint8Array {
  return ctr(hexToBytes(keyHex), hexToBytes(counterHex)).encrypt(bytes);
}

export function encryptText(keyHex: string, text: string, counterHex?: string): string {
  return bytesToHex(aesCtr(keyHex, new TextEncoder().encode(text), counterHex));
}

/** There is no tag: the wrong key gives meaningless text. What is not even hexadecimal gives null. */
export function decryptText(keyHex: string, hex: string, counterHex?: string): string | null {
  try {
    return new TextDecoder().decode(aesCtr(keyHex, hexToBytes(hex), counterHex));
  } catch {
    return null;
  }
}
