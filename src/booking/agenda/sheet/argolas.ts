import { INTERVALO, MARGEM_DA_FOLHA } from '../geometria';

export const ALTURA_DA_FERRAGEM = 34;
/** Just under the sheet's top edge. Below it a ring shows only where it passes over the paper. */
const BORDA = 17;

type Elipse = { cx: number; cy: number; rx: number; ry: number };

function ponto({ cx, cy, rx, ry }: Elipse, graus: number): string {
  const angulo = (graus * Math.PI) / 180;
  return `${(cx + rx * Math.cos(angulo)).toFixed(2)} ${(cy + ry * Math.sin(angulo)).toFixed(2)}`;
}

/** Degrees run clockwise from three o'clock. */
function arco(elipse: Elipse, desde: number, varre: number): string {
  const maior = varre > 180 ? 1 : 0;
  return `M${ponto(elipse, desde)}A${elipse.rx} ${elipse.ry} 0 ${maior} 1 ${ponto(elipse, desde + varre)}`;
}

const oval = (elipse: Elipse) =>
  `${arco(elipse, 0, 180)}A${elipse.rx} ${elipse.ry} 0 0 1 ${ponto(elipse, 0)}Z`;
const retangulo = (x1: number, y1: number, x2: number, y2: number) => `M${x1} ${y1}H${x2}V${y2}H${x1}Z`;

const furo = (cx: number) => ({ cx, cy: 24, rx: 7, ry: 4 });
const argola = (cx: number) => ({ cx: cx - 4, cy: 16, rx: 6.5, ry: 12 });

/** Each layer of the binding as one path through all seven rings. */
export function caminhosDasArgolas(largura: number, lado: number) {
  const centros = Array.from(
    { length: 7 },
    (_, i) => MARGEM_DA_FOLHA.lado + lado / 2 + i * (lado + INTERVALO),
  );
  const emCada = (desenho: (cx: number) => string) => centros.map(desenho).join('');

  return {
    sombras: emCada((cx) => oval({ cx, cy: 25, rx: 9.5, ry: 6 })),
    furos: emCada((cx) => oval(furo(cx))),
    rebordos: emCada((cx) => arco(furo(cx), 180, 180)),
    argolas: emCada((cx) => arco(argola(cx), 150, 250)),
    brilhos: emCada((cx) => arco(argola(cx), 245, 42)),
    papel: retangulo(0, BORDA, largura, ALTURA_DA_FERRAGEM),
    aVista: retangulo(0, 0, largura, BORDA) + emCada((cx) => retangulo(cx - 3.4, BORDA, cx + 4.8, 22.5)),
  };
}
