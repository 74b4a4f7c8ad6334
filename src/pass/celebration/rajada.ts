/*
 * Computes where each spark of a burst flies, with its size, colour and delay, from its index
 * alone, so a render can repeat it without sparks jumping.
 */
import { BARRA, DOURADO } from '../appearance/noite';

const CORES = [DOURADO.halo, DOURADO.texto, BARRA.de, '#ffffff'];
const TAMANHOS = [1.3, 0.9, 0.7];

export type TrajetoDaFaisca = ReturnType<typeof rajada>[number];

/** The sparks of one burst. They look scattered, yet every burst is the same. */
export function rajada(quantas: number, raio: number, tamanho: number) {
  return Array.from({ length: quantas }, (_, i) => {
    // An even share of the circle plus 0 to 0.5 radians: spark 1 of 12 gets 0.52 + 0.2.
    const angulo = (i / quantas) * 2 * Math.PI + ((37 * i) % 11) / 20;
    // Between 0.6 and 1 times raio.
    const distancia = raio * (0.6 + ((53 * i) % 7) / 15);
    return {
      id: i,
      x: Math.cos(angulo) * distancia,
      y: Math.sin(angulo) * distancia,
      diametro: tamanho * (TAMANHOS[i % TAMANHOS.length] as number),
      cor: CORES[i % CORES.length] as string,
      atraso: (i % 4) * 40,
    };
  });
}
