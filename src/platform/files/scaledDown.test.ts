import type { Skia as SkiaApi } from '@shopify/react-native-skia';

/** The real Skia, in its WebAssembly build. */
async function loadSkia(): Promise<typeof SkiaApi> {
  const { JsiSkApi } = require('@shopify/react-native-skia/lib/commonjs/skia/web');
  const Skia = JsiSkApi(await require('canvaskit-wasm/bin/full/canvaskit')());
  const types = require('@shopify/react-native-skia/lib/commonjs/skia/types');
  jest.doMock('@shopify/react-native-skia', () => ({ ...types, Skia }));
  return Skia;
}

test('a photo keeps its shape and colours, and what is no picture stays as it is', async () => {
  const Skia = await loadSkia();
  const { scaledDown } = await import('./scaledDown');
  const photo = Skia.Surface.Make(400, 300);
  photo?.getCanvas().drawColor(Skia.Color('#c04020'));
  const scaled = scaledDown(photo?.makeImageSnapshot().encodeToBase64() ?? '', 100);

  expect(scaled.startsWith(btoa('\xff\xd8\xff'))).toBe(true);
  const image = Skia.Image.MakeImageFromEncoded(Skia.Data.fromBase64(scaled));
  expect([image?.width(), image?.height()]).toEqual([100, 75]);
  const [red = 0, green = 0, blue = 0] = image?.readPixels(50, 40) ?? [];
  expect([red >> 4, green >> 4, blue >> 4]).toEqual([0xc, 0x4, 0x2]);
  expect(scaledDown(btoa('text'), 100)).toBe(btoa('text'));
});

test('a photo that the phone has no memory to draw stays as it is', async () => {
  const Skia = await loadSkia();
  const { scaledDown } = await import('./scaledDown');
  const surface = Skia.Surface.Make(400, 300);
  const photo = surface?.makeImageSnapshot().encodeToBase64() ?? '';
  jest
    .spyOn(Object.getPrototypeOf(surface?.getCanvas()), 'drawImageOptions')
    .mockImplementationOnce(() => {});
  expect(scaledDown(photo, 100)).toBe(photo);
});
