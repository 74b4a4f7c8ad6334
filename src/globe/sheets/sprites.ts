// What each marker sprite looks like. `e` is the pixel ratio; named lengths are in points.
import { ALTURA } from '../layout/arrumacao';
import type { Pincel, Tamanho } from './folha';

export const LETRA = 12;
/**
 * Free space around the body, which has to hold the shadow's drop and the outer half of the
 * outline.
 */
const MARGEM = 4;
const RECUO = 11;
const ENTRE_NOME_E_CONTA = 8;
const QUEDA_DA_SOMBRA = 1.5;
const ORLA_DA_SOMBRA = 2.5;

export const PALETA_CLARA = {
  pill: '#232C27',
  pillLine: 'rgba(255,255,255,0.16)',
  pillText: '#FFF8F4',
  pillNum: '#F0C2AA',
  pillSel: '#11605A',
  pillSelRing: '#FFFFFF',
  pillSelText: '#FFFFFF',
  pillShadow: 'rgba(35,44,39,0.24)',
  clus: '#232C27',
  clusRing: '#FFF8F4',
  clusText: '#FFF8F4',
};

export type PaletaDasMarcas = typeof PALETA_CLARA;

export const PALETA_ESCURA: PaletaDasMarcas = {
  pill: '#ECF0EC',
  pillLine: 'rgba(15,19,17,0.2)',
  pillText: '#232C27',
  pillNum: '#8A5436',
  pillSel: '#4FC2A4',
  pillSelRing: '#0F1311',
  pillSelText: '#06231D',
  pillShadow: 'rgba(0,0,0,0.4)',
  clus: '#ECF0EC',
  clusRing: '#0F1311',
  clusText: '#232C27',
};

type Peso = 600 | 700;

export interface PincelDasMarcas extends Pincel {
  medir(texto: string, peso: Peso): number;
  caixaRedonda(x: number, y: number, largura: number, altura: number, raio: number, cor: string): void;
  /**
   * The line is centred on the box's edge, so half of `espessura` falls outside it.
   */
  contornoRedondo(
    x: number,
    y: number,
    largura: number,
    altura: number,
    raio: number,
    cor: string,
    espessura: number,
  ): void;
  circulo(cx: number, cy: number, raio: number, cor: string): void;
  contornoCirculo(cx: number, cy: number, raio: number, cor: string, espessura: number): void;
  /** `y` is the text's middle line. */
  texto(
    texto: string,
    x: number,
    y: number,
    peso: Peso,
    cor: string,
    alinhamento: 'esquerda' | 'direita',
  ): void;
}

export interface Oficina {
  pincel: PincelDasMarcas;
  paleta: PaletaDasMarcas;
  e: number;
}

/** In sheet pixels. The anchor (`ax`, `ay`) is what lands on the marker's position. */
export interface Sprite extends Tamanho {
  ax: number;
  ay: number;
  /** On a surface of the sprite's own size. */
  pintar(): void;
}

export interface Pilula extends Sprite {
  /** Its width without the margins, in points. */
  pontos: number;
}

export function pilula(
  { pincel, paleta, e }: Oficina,
  nome: string,
  pessoas: number,
  escolhida: boolean,
): Pilula {
  const conta = String(pessoas);
  // The painter measures in sheet pixels, hence the division by `e`. The gap counts only when
  // there is a name to separate from the count.
  const doNome = nome ? pincel.medir(nome, 600) / e + ENTRE_NOME_E_CONTA : 0;
  // Rounded up to whole points. A name of 30.2 and a count of 7.1 give 22 + 38.2 + 7.1 = 67.3, so
  // 68.
  const pontos = Math.ceil(2 * RECUO + doNome + pincel.medir(conta, 700) / e);
  const largura = pontos * e;
  const altura = ALTURA * e;
  const margem = MARGEM * e;
  const tinta = escolhida
    ? {
        corpo: paleta.pillSel,
        linha: paleta.pillSelRing,
        traco: 2,
        nome: paleta.pillSelText,
        conta: paleta.pillSelText,
      }
    : { corpo: paleta.pill, linha: paleta.pillLine, traco: 1, nome: paleta.pillText, conta: paleta.pillNum };

  // The anchor is the centre of the body. The shadow's drop adds height at the bottom only, so the
  // anchor lies slightly above the middle of the sprite.
  return {
    pontos,
    w: Math.ceil(largura + 2 * margem),
    h: Math.ceil(altura + QUEDA_DA_SOMBRA * e + 2 * margem),
    ax: margem + largura / 2,
    ay: margem + altura / 2,
    pintar() {
      // Half a point below the body's centre: `altura / 2` plus `e / 2`.
      const meio = margem + (altura + e) / 2;
      const raio = altura / 2;
      // Each step paints over the one before: shadow, body, outline, then text. The shadow is the
      // body's own shape moved down, so only its lower edge shows.
      pincel.caixaRedonda(margem, margem + QUEDA_DA_SOMBRA * e, largura, altura, raio, paleta.pillShadow);
      pincel.caixaRedonda(margem, margem, largura, altura, raio, tinta.corpo);
      pincel.contornoRedondo(margem, margem, largura, altura, raio, tinta.linha, tinta.traco * e);
      // Without a name the count takes its place, in bold and in the name's colour. The body is
      // then just the count and its two insets, so text starting from the left still looks
      // centred.
      pincel.texto(nome || conta, margem + RECUO * e, meio, nome ? 600 : 700, tinta.nome, 'esquerda');
      if (nome) pincel.texto(conta, margem + largura - RECUO * e, meio, 700, tinta.conta, 'direita');
    },
  };
}

export function circulo({ pincel, paleta, e }: Oficina, raio: number): Sprite {
  // Shadow and margin count on both sides, the drop once. A radius of 10 gives 2 × 16.5 + 1.5 =
  // 34.5 points, or 69 pixels at ratio 2.
  const lado = Math.ceil((2 * (raio + ORLA_DA_SOMBRA + MARGEM) + QUEDA_DA_SOMBRA) * e);
  const meio = lado / 2;
  return {
    w: lado,
    h: lado,
    ax: meio,
    ay: meio,
    pintar() {
      // The shadow is larger than the disc as well as lower, so it shows all the way round: 1
      // point at the top and 4 at the bottom, before the ring is drawn.
      pincel.circulo(meio, meio + QUEDA_DA_SOMBRA * e, (raio + ORLA_DA_SOMBRA) * e, paleta.pillShadow);
      pincel.circulo(meio, meio, raio * e, paleta.clus);
      pincel.contornoCirculo(meio, meio, raio * e, paleta.clusRing, 2 * e);
    },
  };
}

/** Anchored where the pen starts, so that digits line up into a cluster's count. */
export function digito({ pincel, paleta, e }: Oficina, valor: number): Sprite & { avanco: number } {
  // Left in sheet pixels, unlike a pill's `pontos`, so whoever spaces out digits in points must
  // divide by `e`.
  const avanco = pincel.medir(String(valor), 700);
  const h = Math.ceil(1.6 * LETRA * e);
  // One point is kept free on either side of the advance, for edges that reach past it. The pen
  // therefore starts at `e`, which is also the anchor.
  return {
    avanco,
    w: Math.ceil(avanco + 2 * e),
    h,
    ax: e,
    ay: h / 2,
    // Half a point below the anchor, as in the pills.
    pintar: () => pincel.texto(String(valor), e, (h + e) / 2, 700, paleta.clusText, 'esquerda'),
  };
}
