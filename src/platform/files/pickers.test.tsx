import { device } from '@test/device';
import { pickImage } from './pickers';
import { readFile } from './readFile';

jest.mock('./scaledDown', () => ({ scaledDown: (_: string, side: number) => btoa(`${side} pixels`) }));

const HOME = '38.72,-9.14';

test.each([
  ['sala.jpeg', 'image/jpeg', HOME, 'sala.jpg', 'image/jpeg'],
  ['IMG_1.HEIC', 'image/heic', HOME, 'IMG_1.jpg', 'image/jpeg'],
  ['sala.webp', 'image/webp', HOME, 'sala.jpg', 'image/jpeg'],
  ['sala.png', 'image/png', HOME, 'sala.jpg', 'image/jpeg'],
  ['logo.png', 'image/png', undefined, 'logo.png', 'image/png'],
  [undefined, undefined, HOME, 'foto.jpg', 'image/jpeg'],
])('%s is picked without its position', async (original, originalType, position, name, mimeType) => {
  device.pickedFile = { uri: 'file:a', name: original, size: 1, mimeType: originalType, position };
  const file = await pickImage();
  expect(file).toMatchObject({ name, mimeType, size: mimeType.length });
  // The fake's files hold their format, then whatever position they kept.
  expect(String(await readFile(file?.uri ?? ''))).toBe(mimeType);
});

test.each(['image/jpeg', 'image/png'])("a camera's %s is scaled down", async (mimeType) => {
  device.pickedFile = { uri: 'file:a', size: 9_000_000, mimeType, side: 8064 };
  expect(await pickImage()).toMatchObject({ mimeType: 'image/jpeg', size: '2560 pixels'.length });
  expect(String(await readFile('file:a'))).toBe('2560 pixels');
});
