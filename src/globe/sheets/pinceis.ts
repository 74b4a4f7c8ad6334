// Imports Skia, so it may only be loaded after `prepareCanvas`.
import {
  AlphaType,
  ColorType,
  PaintStyle,
  type SkFont,
  Skia,
  type SkSurface,
  StrokeJoin,
} from '@shopify/react-native-skia';
import type { PincelDosNomes } from './glifos';
import type { PincelDasMarcas } from './sprites';

/** Without kerning, as the text is drawn. */
function larguraDe(texto: string, fonte: SkFont): number {
  return fonte.getGlyphWidths(fonte.getGlyphIDs(texto)).reduce((soma, largura) => soma + largura, 0);
}

/**
 * One paint and at most one open surface serve all of a painter's calls. `comecar` opens the
 * surface, the drawing functions need it, and `terminar` reads and releases it, so a painter works
 * on one sheet at a time.
 */
function criarCavalete() {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStrokeJoin(StrokeJoin.Round);
  let superficie: SkSurface | null = null;

  function tela() {
    if (!superficie) throw new Error('pincel sem tela');
    return superficie.getCanvas();
  }

  // Returns the shared paint, which the next call changes, so it must be used at once. Style and
  // width are set on every call so that an outline does not carry over into the next fill.
  function tinta(cor: string, traco = 0) {
    paint.setColor(Skia.Color(cor));
    paint.setStyle(traco > 0 ? PaintStyle.Stroke : PaintStyle.Fill);
    paint.setStrokeWidth(traco);
    return paint;
  }

  function escrever(texto: string, x: number, yMeio: number, fonte: SkFont, cor: string, traco = 0) {
    // Skia's ascent is negative, as y grows downwards. With an ascent of -18 and a descent of 6
    // the baseline goes 6 below `yMeio`, and the line then reaches 12 to either side of it.
    const { ascent, descent } = fonte.getMetrics();
    tela().drawText(texto, x, yMeio - (ascent + descent) / 2, tinta(cor, traco), fonte);
  }

  function comecar(largura: number, altura: number) {
    superficie = Skia.Surface.Make(largura, altura);
    // Throwing lets the atlas leave out this one sprite and carry on with the others.
    if (!superficie) throw new Error(`superficie ${largura}x${altura} recusada`);
    tela().clear(Skia.Color('transparent'));
  }

  function terminar(): Uint8Array {
    if (!superficie) throw new Error('pincel sem superficie');
    superficie.flush();
    const imagem = superficie.makeImageSnapshot();
    const pixels = imagem.readPixels(0, 0, {
      width: imagem.width(),
      height: imagem.height(),
      colorType: ColorType.RGBA_8888,
      alphaType: AlphaType.Premul,
    });
    // Image and surface hold native memory, so both are released before the result is checked, and
    // a failed read does not keep them.
    imagem.dispose();
    superficie.dispose();
    superficie = null;
    // `readPixels` may also return null or floats, neither of which fits a sheet.
    if (!(pixels instanceof Uint8Array)) throw new Error('pixeis nao lidos');
    return pixels;
  }

  return { tela, tinta, escrever, comecar, terminar };
}

export function pincelDasMarcas(semibold: SkFont, bold: SkFont): PincelDasMarcas {
  const { tela, tinta, escrever, comecar, terminar } = criarCavalete();
  const fontes = { 600: semibold, 700: bold };
  // Serves both as fill and as outline: without `traco` the width is 0, which `tinta` takes as a
  // fill.
  const caixa = (
    x: number,
    y: number,
    largura: number,
    altura: number,
    raio: number,
    cor: string,
    traco = 0,
  ) =>
    tela().drawRRect(
      { rect: { x, y, width: largura, height: altura }, rx: raio, ry: raio },
      tinta(cor, traco),
    );
  const circulo = (cx: number, cy: number, raio: number, cor: string, traco = 0) =>
    tela().drawCircle(cx, cy, raio, tinta(cor, traco));

  return {
    comecar,
    terminar,
    medir: (texto, peso) => larguraDe(texto, fontes[peso]),
    caixaRedonda: caixa,
    contornoRedondo: caixa,
    circulo,
    contornoCirculo: circulo,
    texto(texto, x, y, peso, cor, alinhamento) {
      // Text is drawn from its left end, so aligning it to the right means starting one text width
      // earlier.
      const recuo = alinhamento === 'direita' ? larguraDe(texto, fontes[peso]) : 0;
      escrever(texto, x - recuo, y, fontes[peso], cor);
    },
  };
}

/**
 * The fonts are picked by style number, so they must come in that order.
 */
export function pincelDosNomes(...fontes: [SkFont, SkFont]): PincelDosNomes {
  const { escrever, comecar, terminar } = criarCavalete();
  return {
    comecar,
    terminar,
    medir: (texto, estilo) => larguraDe(texto, fontes[estilo]),
    letra: (caractere, x, yMeio, estilo, cor, traco) =>
      escrever(caractere, x, yMeio, fontes[estilo], cor, traco),
  };
}
