import { useEffect, useState } from 'react';
import { prepareCanvas } from '@/platform/display/canvas';
import { avisar } from '../diagnostico';
import type { Pinceis } from './carregarPinceis';

async function carregar(pixel: number): Promise<Pinceis> {
  await prepareCanvas();
  const { carregarPinceis } = await import('./carregarPinceis');
  return carregarPinceis(pixel);
}

/** Null until the canvas and the fonts have loaded. The globe does not wait: it draws without text. */
export function usePinceis(pixel: number): Pinceis | null {
  const [pinceis, setPinceis] = useState<Pinceis | null>(null);
  useEffect(() => {
    let atual = true;
    carregar(pixel).then(
      (carregados) => atual && setPinceis(carregados),
      (erro) => avisar(`fontes por carregar (${erro})`),
    );
    return () => {
      atual = false;
    };
  }, [pixel]);
  return pinceis;
}
