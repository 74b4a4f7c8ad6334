import type { PincelDosNomes } from '../sheets/glifos';
import { type Oficina, PALETA_CLARA, type PincelDasMarcas } from '../sheets/sprites';

const nada = () => undefined;

/** A painter that leaves the sheet blank, and whose characters are all six pixels wide. */
export const pincelFalso: PincelDasMarcas & PincelDosNomes = {
  medir: (texto) => 6 * texto.length,
  comecar: nada,
  terminar: () => new Uint8Array(0),
  caixaRedonda: nada,
  contornoRedondo: nada,
  circulo: nada,
  contornoCirculo: nada,
  texto: nada,
  letra: nada,
};

export const oficinaFalsa: Oficina = { pincel: pincelFalso, paleta: PALETA_CLARA, e: 1 };
