import { readFileSync } from 'node:fs';
import { DISTRITO, REGIAO } from '../data/nomes';
import { nomesDoMapa } from '../layout/nomesDoMapa';
import { terrasDe } from '../testing/lugares';
import { marcasDe } from '../testing/marcasDe';
import { type Atlas, POR_SPRITE, pintarAtlas } from './atlas';
import { discoDoPonto } from './discoDoPonto';
import type { Folha } from './folha';
import { CORES_NOMES, POR_CELULA, pintarGlifos } from './glifos';
import { PALETA_CLARA } from './sprites';

const texel = ({ pixels, w }: Folha, x: number, y: number) => {
  const k = 4 * (Math.floor(y) * w + Math.floor(x));
  return [...pixels.slice(k, k + 4)];
};
const spriteDe = ({ sp }: Atlas, numero: number) => {
  const [x = 0, y = 0, w = 0, h = 0, ax = 0, ay = 0] = sp.slice(POR_SPRITE * numero);
  return { x, y, w, h, ax, ay };
};

/** The real painters, on Skia's WebAssembly build. */
async function pinceisReais() {
  const { JsiSkApi } = require('@shopify/react-native-skia/lib/commonjs/skia/web');
  const Skia = JsiSkApi(await require('canvaskit-wasm/bin/full/canvaskit')());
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
    const terras = terrasDe(...['Faro', '', 'Beja'].map((nome, lon) => ({ lon, lat: 0, nome, gente: 3 })));
    const atlas = pintarAtlas(terras, pinceis.marcas, 2, PALETA_CLARA, 2, 2048);
    const noEixo = (numero: number, dy: number) => {
      const { x, y, ax, ay } = spriteDe(atlas, numero);
      return texel(atlas, x + ax, y + ay + dy);
    };
    expect(noEixo(atlas.cheia[0]!, -20)).toEqual([0x23, 0x2c, 0x27, 255]);
    expect(noEixo(atlas.compacta[2]!, -20)).toEqual([0x11, 0x60, 0x5a, 255]);
    expect(noEixo(atlas.cheia[0]!, 27)).toEqual([8, 11, 9, 61]);
    expect(atlas.compacta[0]).toBe(atlas.compacta[1]);
    expect(atlas.largCheia[1]).toBe(atlas.largCompacta[1]);
    expect(atlas.largCheia[0]).toBeGreaterThan(atlas.largCompacta[0]! + 25);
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
    const [xHalo = 0, y = 0, xLetra = 0, , w = 0, h = 0] = glifos.cel[0]!.slice(POR_CELULA);
    expect(texel(glifos, xHalo + w / 2 - 1, y + h / 2)).toEqual([0xfa, 0xee, 0xe7, 255]);
    expect(texel(glifos, xLetra + w / 2 - 1, y + h / 2)).toEqual([0x46, 0x26, 0x1e, 255]);
    expect([...glifos.cel[1]!.slice(0, 2)]).toEqual([0, h]);
    expect(() => pinceis.nomes.letra('a', 0, 0, 0, '#000000', 0)).toThrow('pincel sem tela');
  });
});

test('a sheet too small for every name still has a marker for every place', () => {
  const aviso = jest.spyOn(console, 'warn').mockImplementation();
  const lugares = Array.from({ length: 100 }, (_, lon) => ({
    lon,
    lat: 0,
    nome: 'Aljezur',
    gente: lon === 98 ? 2 : 1,
  }));
  const { F: atlas } = marcasDe(terrasDe(...lugares), 99, 256);
  expect(aviso).toHaveBeenCalledWith(expect.stringContaining('não couberam na folha (256x256)'));
  expect(atlas.h).toBeLessThanOrEqual(256);
  expect(
    [...atlas.circulo, ...atlas.digito, ...atlas.cheia].filter((numero) => spriteDe(atlas, numero).w === 0),
  ).toEqual([]);
  expect([97, 98, 99].map((i) => atlas.cheia[i] === atlas.compacta[i])).toEqual([true, false, false]);
  aviso.mockRestore();
});

test('the position dot is a coloured centre in a white ring, on an odd side', () => {
  const disco = discoDoPonto(2, '#11605a');
  expect([disco.w, discoDoPonto(3, '#11605a').w]).toEqual([35, 51]);
  expect([texel(disco, 17, 17), texel(disco, 3, 17), texel(disco, 0, 0)]).toEqual([
    [0x11, 0x60, 0x5a, 255],
    [255, 255, 255, 255],
    [0, 0, 0, 0],
  ]);
});
