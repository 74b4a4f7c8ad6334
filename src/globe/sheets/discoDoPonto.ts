import { clamp } from '@/rules/clamp';
import { bytesDaCor } from '../cor';
import type { Folha } from './folha';

// In points: a dot in the given colour, inside a white ring.
const LADO = 17;
const RAIO_DO_ANEL = 8.25;
const RAIO_DO_PONTO = 5.75;

/** The you-are-here dot. Its side is odd, so that it has a centre pixel. */
export function discoDoPonto(escala: number, corHex: string): Folha {
  const lado = Math.ceil(LADO * escala) | 1;
  const canais = bytesDaCor(corHex);
  const pixels = new Uint8Array(lado * lado * 4);
  for (let p = 0; p < lado * lado; p++) {
    const r = Math.hypot((p % lado) + 0.5 - lado / 2, Math.floor(p / lado) + 0.5 - lado / 2);
    const anel = clamp(RAIO_DO_ANEL * escala - r + 0.5, 0, 1);
    const ponto = clamp(RAIO_DO_PONTO * escala - r + 0.5, 0, 1);
    const rgba = [...canais.map((canal) => 255 + (canal - 255) * ponto), 255];
    pixels.set(
      rgba.map((canal) => Math.round(canal * anel)),
      4 * p,
    );
  }
  return { w: lado, h: lado, pixels };
}
