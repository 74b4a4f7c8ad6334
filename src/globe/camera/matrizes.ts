import { RAD } from '@/rules/places/esfera';

// 4 × 4 matrices in column-major order. These run every frame, so they write into what they are given.

export type Matriz = Float32Array;

export const criarMatriz = (): Matriz => new Float32Array(16);

export function perspetiva(saida: Matriz, fov: number, aspeto: number, perto: number, longe: number): Matriz {
  const f = 1 / Math.tan(fov / 2);
  saida.fill(0);
  saida[0] = f / aspeto;
  saida[5] = f;
  saida[10] = (longe + perto) / (perto - longe);
  saida[11] = -1;
  saida[14] = (2 * longe * perto) / (perto - longe);
  return saida;
}

/** The view from an eye at distance `d` on +z. */
export function vistaAfastada(saida: Matriz, d: number): Matriz {
  saida.fill(0);
  saida[0] = 1;
  saida[5] = 1;
  saida[10] = 1;
  saida[14] = -d;
  saida[15] = 1;
  return saida;
}

/** The rotation that brings a point of the globe to face the eye, north up. */
export function modelo(saida: Matriz, lon: number, lat: number): Matriz {
  const sinA = Math.sin(-lon * RAD);
  const cosA = Math.cos(-lon * RAD);
  const sinB = Math.sin(lat * RAD);
  const cosB = Math.cos(lat * RAD);
  saida.fill(0);
  saida[0] = cosA;
  saida[1] = sinB * sinA;
  saida[2] = -cosB * sinA;
  saida[5] = cosB;
  saida[6] = sinB;
  saida[8] = sinA;
  saida[9] = -sinB * cosA;
  saida[10] = cosB * cosA;
  saida[15] = 1;
  return saida;
}

/** `saida` may be `b`, never `a`. */
export function multiplicar(saida: Matriz, a: Matriz, b: Matriz): Matriz {
  for (let coluna = 0; coluna < 16; coluna += 4) {
    const x = b[coluna]!;
    const y = b[coluna + 1]!;
    const z = b[coluna + 2]!;
    const w = b[coluna + 3]!;
    for (let linha = 0; linha < 4; linha++) {
      saida[coluna + linha] = a[linha]! * x + a[4 + linha]! * y + a[8 + linha]! * z + a[12 + linha]! * w;
    }
  }
  return saida;
}
