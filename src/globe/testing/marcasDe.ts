import type { Marcas } from '../engine/motor';
import { criarArrumacao } from '../layout/arrumacao';
import { aplicarFolha, pintarAtlas } from '../sheets/atlas';
import { PALETA_CLARA } from '../sheets/sprites';
import type { Terras } from '../zones/terras';
import { pincelFalso } from './pincelFalso';

export function marcasDe(T: Terras, escolhida = -1, maxTextura = 4096): Marcas {
  const A = criarArrumacao(T);
  const F = pintarAtlas(T, pincelFalso, 1, PALETA_CLARA, escolhida, maxTextura);
  aplicarFolha(A, F);
  return { T, A, F };
}
