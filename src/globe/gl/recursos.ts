import type { Folha, Tamanho } from '../sheets/folha';
import type { GL } from './programas';

export function criarBuffer(L: GL, dados: Float32Array, uso: number = L.STATIC_DRAW): WebGLBuffer {
  const buffer = L.createBuffer();
  if (!buffer) throw new Error('buffer');
  L.bindBuffer(L.ARRAY_BUFFER, buffer);
  L.bufferData(L.ARRAY_BUFFER, dados, uso);
  return buffer;
}

export function usarTextura(L: GL, textura: WebGLTexture): void {
  L.activeTexture(L.TEXTURE0);
  L.bindTexture(L.TEXTURE_2D, textura);
}

/** Unfiltered and clamped: sprites are drawn at their painted size, and any size is then valid. */
export function criarTextura(L: GL): WebGLTexture | null {
  const textura = L.createTexture();
  if (!textura) return null;
  usarTextura(L, textura);
  L.texParameteri(L.TEXTURE_2D, L.TEXTURE_MIN_FILTER, L.NEAREST);
  L.texParameteri(L.TEXTURE_2D, L.TEXTURE_MAG_FILTER, L.NEAREST);
  L.texParameteri(L.TEXTURE_2D, L.TEXTURE_WRAP_S, L.CLAMP_TO_EDGE);
  L.texParameteri(L.TEXTURE_2D, L.TEXTURE_WRAP_T, L.CLAMP_TO_EDGE);
  return textura;
}

/** A size without pixels makes a blank texture, for `remendarTextura` to fill. */
export function encherTextura(L: GL, textura: WebGLTexture, folha: Folha | Tamanho): void {
  const pixels = 'pixels' in folha ? folha.pixels : null;
  usarTextura(L, textura);
  L.texImage2D(L.TEXTURE_2D, 0, L.RGBA, folha.w, folha.h, 0, L.RGBA, L.UNSIGNED_BYTE, pixels);
}

export function remendarTextura(L: GL, textura: WebGLTexture, x: number, y: number, remendo: Folha): void {
  usarTextura(L, textura);
  L.texSubImage2D(L.TEXTURE_2D, 0, x, y, remendo.w, remendo.h, L.RGBA, L.UNSIGNED_BYTE, remendo.pixels);
}

/** The blend that every draw finds, and leaves behind. */
export function misturaNormal(L: GL): void {
  L.blendFuncSeparate(L.SRC_ALPHA, L.ONE_MINUS_SRC_ALPHA, L.ONE, L.ONE_MINUS_SRC_ALPHA);
}

/** Paints only over what is already drawn, so that nothing spills around the globe. */
export function soNoMar(L: GL): void {
  L.blendFuncSeparate(L.DST_ALPHA, L.ONE_MINUS_SRC_ALPHA, L.ZERO, L.ONE);
}

export function premultiplicado(L: GL): void {
  L.blendFuncSeparate(L.ONE, L.ONE_MINUS_SRC_ALPHA, L.ONE, L.ONE_MINUS_SRC_ALPHA);
}
