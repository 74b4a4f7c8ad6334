import { createCipheriv } from 'node:crypto';
import { aesCtr, decryptText, encryptText } from './sessionCipher';

const KEY = '603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4';

test('matches the CTR-AES256 vector of NIST SP 800-38A, F.5.5', () => {
  const plain = Buffer.from('6bc1bee22e409f96e93d7e117393172aae2d8a571e03ac9c9eb76fac45af8e51', 'hex');
  expect(Buffer.from(aesCtr(KEY, plain, 'f0f1f2f3f4f5f6f7f8f9fafbfcfdfeff')).toString('hex')).toBe(
    '601ec313775789a5b7a7f504bbf3d228f443e3ca4d62b59aca84e990cacaf5c5',
  );
});

test('encrypts the UTF-8 bytes, by default under a counter that starts at 1', () => {
  const text = '{"full_name":"Inês Conceição 李 🌿"}';
  const counter = Buffer.alloc(16).fill(1, 15);
  const hex = createCipheriv('aes-256-ctr', Buffer.from(KEY, 'hex'), counter).update(text, 'utf8', 'hex');
  expect(encryptText(KEY, text)).toBe(hex);
  expect(decryptText(KEY, hex)).toBe(text);
});

test('damaged data never throws', () => {
  expect(decryptText('00'.repeat(32), encryptText(KEY, 'sessão'))).not.toBe('sessão');
  expect(decryptText(KEY, 'not hex')).toBeNull();
});
