import { SURGE_DURANTE, SURGE_EM } from '../camera/camara';
import type { Matriz } from '../camera/matrizes';
import type { Terras } from '../zones/terras';
import type { Arrumacao } from './arrumacao';

// How far outside the view a place is still laid out, so that its marker slides in.
const FOLGA_X = 80;
const FOLGA_Y = 30;

/**
 * `visibilidade` and `paraOEcra` for every place. On a phone each call and each sum counts, so they are
 * written out, without the terms that are always 0: the camera faces the globe's centre, with north up.
 */
export function projetar(
  { n, posicoes, raio }: Terras,
  { sx, sy, vis }: Arrumacao,
  mvp: Matriz,
  d: number,
  largura: number,
  altura: number,
): void {
  const meioX = largura / 2;
  const meioY = altura / 2;
  // In points from the middle of the view.
  const [xx, xz] = [meioX * mvp[0]!, meioX * mvp[8]!];
  const [yx, yy, yz] = [meioY * mvp[1]!, meioY * mvp[5]!, meioY * mvp[9]!];
  const { 3: wx = 0, 7: wy = 0, 11: wz = 0, 15: w0 = 0 } = mvp;
  // The depths, from the eye, at which a place starts to show and shows fully.
  const surge = d - raio * (1 / d + SURGE_EM * (1 - 1 / d));
  const inteira = surge - raio * SURGE_DURANTE * (1 - 1 / d);
  const direita = meioX + FOLGA_X;
  const esquerda = -direita;
  const cima = meioY + FOLGA_Y;
  const baixo = -cima;

  vis.fill(0);
  for (let i = 0, k = 0; i < n; i++) {
    const x = posicoes[k++]!;
    const y = posicoes[k++]!;
    const z = posicoes[k++]!;
    const w = wx * x + wy * y + wz * z + w0;
    if (w >= surge) continue;
    const u = (xx * x + xz * z) / w;
    if (u < esquerda || u > direita) continue;
    const v = (yx * x + yy * y + yz * z) / w;
    if (v < baixo || v > cima) continue;
    sx[i] = meioX + u;
    sy[i] = meioY - v;
    vis[i] = w <= inteira ? 1 : (surge - w) / (surge - inteira);
  }
}
