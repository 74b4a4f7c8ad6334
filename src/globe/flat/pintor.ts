// Imports Skia, so it may only be loaded after `prepareCanvas`.
import {
  PaintStyle,
  Skia,
  type SkPaint,
  type SkPath,
  type SkPicture,
  TileMode,
} from '@shopify/react-native-skia';
import type { Vista } from '../camera/vista';
import { camada, malhaInterior, temCamada } from '../data/camadas';
import { GLOBO } from '../globo';
import type { Paleta } from '../paletas';
import { type Achatado, achatar, malhaDaGrelha } from './achatar';
import { NIVEIS } from './niveis';
import { projetar, type VistaOrtografica, vistaDe } from './projetar';

/**
 * The light sits up and to the left of the centre. Sea and land share it, so their shading agrees.
 */
const LUZ = { x: GLOBO.CX - 0.3 * GLOBO.R, y: GLOBO.CY - 0.36 * GLOBO.R };

/**
 * These are functions so that a layer is flattened when first drawn, not when the module loads.
 * The inner borders are open lines, so they are not closed along the edge of the globe.
 */
const PREPARAR = {
  grelha: malhaDaGrelha,
  mundo110: () => achatar(camada('mundo110').features),
  mundo50: () => achatar(camada('mundo50').features),
  regioes: () => achatar([malhaInterior('regioes')], false),
  concelhos: () => achatar([malhaInterior('portugal')], false),
};

type Chave = keyof typeof PREPARAR;

function novaTinta(): SkPaint {
  const tinta = Skia.Paint();
  tinta.setAntiAlias(true);
  return tinta;
}

function gradiente(raio: number, cores: string[], paragens: number[] | null): SkPaint {
  const tinta = novaTinta();
  const tons = cores.map((cor) => Skia.Color(cor));
  // Without `paragens` the colours are spread evenly. Beyond the radius, clamping continues the
  // last colour.
  tinta.setShader(Skia.Shader.MakeRadialGradient(LUZ, raio, tons, paragens, TileMode.Clamp));
  return tinta;
}

function traco(cor: string, largura: number, alfa: number): SkPaint {
  const tinta = novaTinta();
  tinta.setStyle(PaintStyle.Stroke);
  tinta.setColor(Skia.Color(cor));
  tinta.setStrokeWidth(largura);
  // Set after the colour, because `setColor` replaces the alpha as well.
  tinta.setAlphaf(alfa);
  return tinta;
}

export function criarTintas(paleta: Paleta) {
  return {
    mar: gradiente(1.5 * GLOBO.R, [paleta.oceanInicio, paleta.oceanFim], null),
    terra: gradiente(GLOBO.R, [paleta.terraClara, paleta.terraMedia, paleta.terraEscura], [0, 0.55, 1]),
    grelha: traco('#FFFFFF', 0.6, 0.11),
    contorno: traco(paleta.linha, 0.5, 0.5),
    divisaoFina: traco(paleta.linha, 0.3, 0.22),
    divisaoForte: traco(paleta.linha, 0.45, 0.45),
  };
}

export type Tintas = ReturnType<typeof criarTintas>;

/** The layers that this zoom shows and that have been loaded, bottom first. */
function camadasDoZoom(zoom: number, tintas: Tintas): [Chave, ...SkPaint[]][] {
  // Until the finer world has loaded, the coarse one is used at close zooms too.
  const fino = zoom >= NIVEIS.mundo50 && temCamada('mundo50');
  // The grid goes below the land, whose fill covers it, so it shows over the sea alone.
  const camadas: [Chave, ...SkPaint[]][] = zoom < NIVEIS.semGrelha ? [['grelha', tintas.grelha]] : [];
  // The order of the paints matters as well: the fill comes first and the outline is drawn over
  // it.
  camadas.push([fino ? 'mundo50' : 'mundo110', tintas.terra, tintas.contorno]);
  if (zoom >= NIVEIS.concelhos && temCamada('portugal', undefined, true))
    camadas.push(['concelhos', tintas.divisaoFina]);
  // Pushed after the municipalities so that the stronger lines lie on top. At zoom 30 with all
  // loaded, the order is `mundo50`, `concelhos`, `regioes`, with no grid.
  if (zoom >= NIVEIS.regioes && temCamada('regioes', undefined, true))
    camadas.push(['regioes', tintas.divisaoForte]);
  return camadas;
}

function caminhoDoGlobo({ R }: VistaOrtografica): SkPath {
  return Skia.Path.Circle(GLOBO.CX, GLOBO.CY, R);
}

export type Tracado = { caminho: SkPath; tintas: SkPaint[] }[];

/** Returns what projects a view into paths. It prepares each layer once. */
export function criarTracador(): (vista: Vista, tintas: Tintas) => Tracado {
  // The cache lasts as long as the tracer. It holds geometry without colours, so a change of theme
  // can use it again.
  const preparadas: Partial<Record<Chave, Achatado>> = {};
  return ({ lon, lat, zoom }, tintas) => {
    const vista = vistaDe(lon, lat, zoom);
    const camadas = camadasDoZoom(zoom, tintas).map(([chave, ...asSuas]) => {
      // A layer is prepared in the first frame that shows it, which makes that frame slower than
      // those after it.
      preparadas[chave] ??= PREPARAR[chave]();
      const construtor = projetar(preparadas[chave], vista, Skia.PathBuilder.Make());
      const caminho = construtor.detach();
      // Builders hold native memory, and one is made per layer and frame, so they are freed here
      // instead of waiting for the garbage collector.
      construtor.dispose();
      return { caminho, tintas: asSuas };
    });
    // The sea comes first because it would cover the rest. Its circle uses the radius of the view,
    // so it grows with the zoom.
    return [{ caminho: caminhoDoGlobo(vista), tintas: [tintas.mar] }, ...camadas];
  };
}

/** Records the paths as a picture, and frees them. */
export function gravar(tracado: Tracado): SkPicture {
  const gravador = Skia.PictureRecorder();
  const tela = gravador.beginRecording({ x: 0, y: 0, width: GLOBO.W, height: GLOBO.H });
  for (const { caminho, tintas } of tracado) {
    for (const tinta of tintas) tela.drawPath(caminho, tinta);
    // Freed after its last paint. The recording keeps its own hold on what was drawn.
    caminho.dispose();
  }
  const imagem = gravador.finishRecordingAsPicture();
  gravador.dispose();
  return imagem;
}
