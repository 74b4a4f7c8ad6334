/*
 * Checks the marker atlas, the glyph sheet and the position dot, largely by reading single pixels
 * of what was painted. The first group loads the real painters once and shares them, while the
 * atlas tests after it use a fake workshop. The dot computes its own pixels and needs no painter.
 */
import { readFileSync } from 'node:fs';
import { DISTRITO, REGIAO } from '../data/nomes';
import { nomesDoMapa } from '../layout/nomesDoMapa';
import { oficinaFalsa } from '../testing/pincelFalso';
import { cantoDe, criarAtlas, pilulaDe } from './atlas';
import { discoDoPonto } from './discoDoPonto';
import type { Folha } from './folha';
import { CORES_NOMES, POR_CELULA, pintarGlifos } from './glifos';
import { PALETA_CLARA } from './sprites';

const texel = ({ pixels, w }: Folha, x: number, y: number) => {
  // Four bytes per pixel, row after row. Rounding down lets a test pass half-pixel positions such
  // as an anchor.
  const k = 4 * (Math.floor(y) * w + Math.floor(x));
  return [...pixels.slice(k, k + 4)];
};

/** The real painters, on Skia's WebAssembly build. */
async function pinceisReais() {
  const { JsiSkApi } = require('@shopify/react-native-skia/lib/commonjs/skia/web');
  const Skia = JsiSkApi(await require('canvaskit-wasm/bin/full/canvaskit')());
  // Unlike `jest.mock`, `doMock` is not hoisted, so it can use the `Skia` just built. It affects
  // later imports only, which is why the painters are imported dynamically after it.
  jest.doMock('@shopify/react-native-skia', () => ({
    ...require('@shopify/react-native-skia/lib/commonjs/skia/types'),
    Skia,
  }));
  const { pincelDasMarcas, pincelDosNomes } = await import('./pinceis');
  const inter = readFileSync(require.resolve('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'));
  const fonte = (pixels: number) =>
    Skia.Font(Skia.Typeface.MakeFreeTypeFaceFromData(Skia.Data.fromBytes(inter)), pixels);
  return { marcas: pincelDasMarcas(fonte(24), fonte(24)), nomes: pincelDosNomes(fonte(18), fonte(19)) };
}

describe('painted with Skia', () => {
  let pinceis: Awaited<ReturnType<typeof pinceisReais>>;
  beforeAll(async () => {
    pinceis = await pinceisReais();
  });

  test('pills are premultiplied, and shared unless selected', () => {
    const atlas = criarAtlas({ pincel: pinceis.marcas, paleta: PALETA_CLARA, e: 2 }, 2048);
    const faro = pilulaDe(atlas, 'Faro', 3, false);
    const compacta = pilulaDe(atlas, '', 3, false);
    const escolhida = pilulaDe(atlas, '', 3, true);
    // The second `faro` is already on the sheet and is not painted again, so two sprites are
    // queued. The compact pill is only measured.
    for (const sprite of [faro, escolhida, faro]) cantoDe(atlas, sprite);
    expect(atlas.porEnviar).toHaveLength(2);
    // Each queued sprite carries its own pixels, so positions are relative to the sprite and not
    // to the sheet.
    expect(texel(atlas.porEnviar[0]!, faro.ax, faro.ay - 20)).toEqual([0x23, 0x2c, 0x27, 255]);
    expect(texel(atlas.porEnviar[1]!, escolhida.ax, escolhida.ay - 20)).toEqual([0x11, 0x60, 0x5a, 255]);
    // The shadow alone, rgba(35,44,39,0.24): alpha is 0.24 × 255 = 61, and the channels shrink to
    // 8, 11 and 9. Without premultiplying they would still be 35, 44 and 39.
    expect(texel(atlas.porEnviar[0]!, faro.ax, faro.ay + 27)).toEqual([8, 11, 9, 61]);
    expect(pilulaDe(atlas, '', 3, false)).toBe(compacta);
    expect(faro.pontos).toBeGreaterThan(compacta.pontos + 25);
  });

  test('each glyph has a halo cell and a letter cell, and each style its own row', () => {
    const glifos = pintarGlifos(
      nomesDoMapa([
        [DISTRITO, '11', 0, 0, 1],
        [REGIAO, 'l', 0, 0, 1],
      ]),
      pinceis.nomes,
      2,
      CORES_NOMES.claro,
    );
    // Skips the eight floats of the first character and reads the cell of the second.
    const [xHalo = 0, y = 0, xLetra = 0, , w = 0, h = 0] = glifos.cel[0]!.slice(POR_CELULA);
    expect(texel(glifos, xHalo + w / 2 - 1, y + h / 2)).toEqual([0xfa, 0xee, 0xe7, 255]);
    expect(texel(glifos, xLetra + w / 2 - 1, y + h / 2)).toEqual([0x46, 0x26, 0x1e, 255]);
    // The second style starts at the left edge, one row height down, since the first style filled
    // a single row.
    expect([...glifos.cel[1]!.slice(0, 2)]).toEqual([0, h]);
    // `terminar` has released the surface, so drawing before another `comecar` throws.
    expect(() => pinceis.nomes.letra('a', 0, 0, 0, '#000000', 0)).toThrow('pincel sem tela');
  });
});

test('a name wider than the sheet leaves its place the compact pill', () => {
  const atlas = criarAtlas(oficinaFalsa, 256);
  // `toBe` checks for the very same cached object, not merely an equal one.
  expect(pilulaDe(atlas, 'Aljezur'.repeat(6), 2, false)).toBe(pilulaDe(atlas, '', 2, false));
});

test('a sprite that cannot be painted is reported once and left out', () => {
  const aviso = jest.spyOn(console, 'warn').mockImplementation();
  const comecar = () => {
    throw new Error('recusada');
  };
  const atlas = criarAtlas({ ...oficinaFalsa, pincel: { ...oficinaFalsa.pincel, comecar } }, 2048);
  // The first failure stores null for the sprite, so the second call returns it without trying to
  // paint, and there is one warning.
  expect([cantoDe(atlas, atlas.circulo[0]!), cantoDe(atlas, atlas.circulo[0]!)]).toEqual([null, null]);
  expect(aviso.mock.calls).toEqual([[expect.stringContaining('etiquetas por pintar')]]);
  aviso.mockRestore();
});

test('the position dot is a coloured centre in a white ring, on an odd side', () => {
  const disco = discoDoPonto(2, '#11605a');
  // 17 points make 34 pixels at ratio 2, raised to 35, and 51 at ratio 3, which is odd already.
  expect([disco.w, discoDoPonto(3, '#11605a').w]).toEqual([35, 51]);
  expect([texel(disco, 17, 17), texel(disco, 3, 17), texel(disco, 0, 0)]).toEqual([
    [0x11, 0x60, 0x5a, 255],
    [255, 255, 255, 255],
    [0, 0, 0, 0],
  ]);
});
