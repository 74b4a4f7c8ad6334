import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js';

/** Every write has a key of its own, so the counter may always start at 1 and no nonce is stored. */
const FIRST_COUNTER = '00000000000000000000000000000001';

/** AES-256 in counter mode, which is its own inverse. */
export function aesCtr(keyHex: string, bytes: Uint8Array, counterHex = FIRST_COUNTER): Uint8Array {
  return ctr(hexToBytes(keyHex), hexToBytes(counterHex)).encrypt(bytes);
}

export function encryptText(keyHex: string, text: string): string {
  return bytesToHex(aesCtr(keyHex, new TextEncoder().encode(text)));
}

/** There is no tag: the wrong key gives meaningless text. What is not even hexadecimal gives null. */
export function decryptText(keyHex: string, hex: string): string | null {
  try {
    return new TextDecoder().decode(aesCtr(keyHex, hexToBytes(hex)));
  } catch {
    return null;
  }
}
