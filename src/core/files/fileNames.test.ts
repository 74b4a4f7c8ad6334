import { extOf } from './fileNames';

test.each([
  ['Diploma.JPEG', 'image/jpeg', 'jpeg'],
  ['scan.2024final', 'application/pdf', 'pdf'],
  ['documento', 'image/png', 'png'],
  ['Dr. João', 'image/webp', 'webp'],
  ['a./x?#', 'image/heic', 'jpg'],
])('%s (%s) is stored as .%s', (name, mimeType, ext) => {
  expect(extOf({ name, mimeType }, 'jpg')).toBe(ext);
});
