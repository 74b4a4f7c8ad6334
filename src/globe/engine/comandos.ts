import { vistaDaZona } from '../camera/alvos';
import { parado, voarLonge, zoomPor } from '../camera/movimento';
import type { Vista } from '../camera/vista';
import type { Zona } from '../zones/zona';
import { type Motor, pedirQuadro } from './motor';

/** How a screen drives the globe. */
export interface ComandosDoGlobo {
  /** Frames a zone, higher up when the sheet will cover the bottom. A place also becomes the selected one. */
  voarPara(zona: Zona, comFolha?: boolean): void;
  /** Flies to a view and, with `rodar`, sways from there. */
  irPara(vista: Vista, rodar?: boolean): void;
  zoomPor(fator: number): void;
  vista(): Vista;
  /** No flight and no fling. The idle sway does not count. */
  parado(): boolean;
}

export function comandosDe(motor: Motor): ComandosDoGlobo {
  const { movimento } = motor;
  return {
    voarPara(zona, comFolha = false) {
      voarLonge(movimento, vistaDaZona(zona, comFolha, movimento.vista, motor.altura));
      const i = zona.tipo === 'terra' ? zona.terras[0] : undefined;
      motor.ouvintes.onEscolha?.(motor.marcas && i !== undefined ? { T: motor.marcas.T, i } : null);
      pedirQuadro(motor);
    },
    irPara(vista, rodar = false) {
      voarLonge(movimento, vista, rodar);
      pedirQuadro(motor);
    },
    zoomPor(fator) {
      zoomPor(movimento, fator);
      pedirQuadro(motor);
    },
    vista: () => ({ ...movimento.vista }),
    parado: () => parado(movimento),
  };
}
