/** One shape of a drawing in a 24 by 24 box: stroked when it has a `traco` width, otherwise filled. */
export type Parte = { d: string; cor: string; traco?: number };

export const cheio = (cor: string, d: string): Parte => ({ d, cor });
export const linha = (cor: string, traco: number, d: string): Parte => ({ d, cor, traco });

export const elipse = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

export const disco = (x: number, y: number, raio: number) => elipse(x, y, raio, raio);

/** A level bar with round ends. */
export function barra(x0: number, x1: number, y0: number, y1: number) {
  const r = (y1 - y0) / 2;
  return `M${x0 + r} ${y0}H${x1 - r}a${r} ${r} 0 0 1 0 ${2 * r}H${x0 + r}a${r} ${r} 0 0 1 0 ${-2 * r}z`;
}

/** Four half-waves across the box. */
export const onda = (y: number, altura: number) => `M3 ${y}q2.25 ${-altura} 4.5 0t4.5 0t4.5 0t4.5 0`;

/** The point at `raio` from (12, y), so many degrees clockwise from straight up. */
export function aVolta(y: number, raio: number, graus: number): [number, number] {
  const angulo = (graus * Math.PI) / 180;
  const arredondar = (valor: number) => Math.round(valor * 100) / 100;
  return [arredondar(12 + raio * Math.sin(angulo)), arredondar(y - raio * Math.cos(angulo))];
}
