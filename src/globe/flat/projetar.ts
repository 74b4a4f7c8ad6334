import { clamp } from '@/rules/clamp';
import { RAD } from '@/rules/places/esfera';
import { GLOBO } from '../globo';
import type { Achatado } from './achatar';

const { W, H, CX, CY } = GLOBO;
const ATE_AO_CANTO = Math.hypot(Math.max(CX, W - CX), Math.max(CY, H - CY));
const FOLGA = 4;
const PASSO_NO_LIMBO = 0.0524;

export interface VistaOrtografica {
  sinLon0: number;
  cosLon0: number;
  sinLat0: number;
  cosLat0: number;
  /** The globe's radius in points. */
  R: number;
  vx: number;
  vy: number;
  vz: number;
  /** No point further than this angle from the view's centre can fall inside the frame. */
  limite: number;
}

export interface DestinoDoTraco {
  moveTo(x: number, y: number): unknown;
  lineTo(x: number, y: number): unknown;
  close(): unknown;
}

export function vistaDe(lon: number, lat: number, zoom: number): VistaOrtografica {
  const sinLon0 = Math.sin(lon * RAD);
  const cosLon0 = Math.cos(lon * RAD);
  const sinLat0 = Math.sin(lat * RAD);
  const cosLat0 = Math.cos(lat * RAD);
  const R = GLOBO.R * zoom;
  const limite = R <= ATE_AO_CANTO ? Math.PI / 2 : Math.asin(ATE_AO_CANTO / R) + 0.01;
  return {
    sinLon0,
    cosLon0,
    sinLat0,
    cosLat0,
    R,
    vx: cosLat0 * cosLon0,
    vy: cosLat0 * sinLon0,
    vz: sinLat0,
    limite,
  };
}

/** One bit for each side of the frame that a point lies beyond. */
function foraDe(x: number, y: number): number {
  return (x < -FOLGA ? 1 : 0) | (x > W + FOLGA ? 2 : 0) | (y < -FOLGA ? 4 : 0) | (y > H + FOLGA ? 8 : 0);
}

/** Draws into a path, shrinking each run of points beyond one side of the frame to its two ends. */
function criarCaneta(caminho: DestinoDoTraco) {
  let fora = 0;
  let retido = false;
  let retidoX = 0;
  let retidoY = 0;

  function soltar() {
    if (retido) caminho.lineTo(retidoX, retidoY);
    retido = false;
  }

  function pousar(x: number, y: number) {
    soltar();
    caminho.moveTo(x, y);
    fora = foraDe(x, y);
  }

  function ate(x: number, y: number) {
    const lados = foraDe(x, y);
    fora &= lados;
    if (fora === 0) {
      soltar();
      caminho.lineTo(x, y);
      fora = lados;
    } else {
      retido = true;
      retidoX = x;
      retidoY = y;
    }
  }

  /** Along the globe's edge, the shorter way round. */
  function peloLimbo(R: number, de: number, para: number) {
    const volta = Math.atan2(Math.sin(para - de), Math.cos(para - de));
    const passos = clamp(Math.ceil(Math.abs(volta) / PASSO_NO_LIMBO), 1, 90);
    for (let i = 1; i <= passos; i++) {
      const angulo = de + (volta * i) / passos;
      ate(CX + R * Math.cos(angulo), CY + R * Math.sin(angulo));
    }
  }

  function fechar() {
    soltar();
    caminho.close();
  }

  return { soltar, pousar, ate, peloLimbo, fechar };
}

function projetarAnel(
  camada: Achatado,
  anel: number,
  vista: VistaOrtografica,
  caneta: ReturnType<typeof criarCaneta>,
): void {
  const { sinLon, cosLon, sinLat, cosLat, fechados } = camada;
  const { sinLon0, cosLon0, sinLat0, cosLat0, R } = vista;
  const inicio = camada.aneis[2 * anel]!;
  const n = camada.aneis[2 * anel + 1]! - inicio;
  // The angles on the limb at which the ring last left, and first came into sight if it began hidden.
  let saida: number | null = null;
  let primeiraEntrada: number | null = null;
  let xAntes = 0;
  let yAntes = 0;
  let zAntes = 0;

  for (let k = 0; k < (fechados ? n + 1 : n); k++) {
    const i = inicio + (k % n);
    const cosDelta = cosLon[i]! * cosLon0 + sinLon[i]! * sinLon0;
    const sinDelta = sinLon[i]! * cosLon0 - cosLon[i]! * sinLon0;
    const x = CX + R * cosLat[i]! * sinDelta;
    const y = CY - R * (cosLat0 * sinLat[i]! - sinLat0 * cosLat[i]! * cosDelta);
    const z = sinLat0 * sinLat[i]! + cosLat0 * cosLat[i]! * cosDelta;
    const visivel = z > 0;

    if (k > 0 && visivel !== zAntes > 0) {
      const t = zAntes / (zAntes - z);
      const xHorizonte = xAntes + (x - xAntes) * t;
      const yHorizonte = yAntes + (y - yAntes) * t;
      const angulo = Math.atan2(yHorizonte - CY, xHorizonte - CX);
      if (!visivel) {
        caneta.ate(xHorizonte, yHorizonte);
        caneta.soltar();
        saida = angulo;
      } else if (fechados && saida !== null) {
        caneta.peloLimbo(R, saida, angulo);
      } else {
        caneta.pousar(xHorizonte, yHorizonte);
        primeiraEntrada = angulo;
      }
    }
    if (visivel && k === 0) caneta.pousar(x, y);
    else if (visivel) caneta.ate(x, y);
    xAntes = x;
    yAntes = y;
    zAntes = z;
  }

  caneta.soltar();
  if (!fechados) return;
  if (primeiraEntrada !== null && saida !== null) caneta.peloLimbo(R, saida, primeiraEntrada);
  if (zAntes > 0 || saida !== null) caneta.fechar();
}

/** Appends the visible part of a layer, in orthographic projection, to a path. */
export function projetar<C extends DestinoDoTraco>(camada: Achatado, vista: VistaOrtografica, caminho: C): C {
  const caneta = criarCaneta(caminho);
  camada.raioAng.forEach((raio, anel) => {
    const cosseno =
      camada.centroX[anel]! * vista.vx + camada.centroY[anel]! * vista.vy + camada.centroZ[anel]! * vista.vz;
    if (Math.acos(clamp(cosseno, -1, 1)) - raio <= vista.limite) projetarAnel(camada, anel, vista, caneta);
  });
  return caminho;
}
