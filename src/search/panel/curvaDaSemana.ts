import { clamp } from '@/rules/clamp';
import { diaDePico } from '../charts/semana';

/** The chart's height, and the heights of the busiest day and of a day with nobody. */
export const GRAFICO = { altura: 112, topo: 12, base: 108 } as const;

const { topo, base } = GRAFICO;

const par = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** A smooth line through the days, as SVG paths. Null in a week when nobody works. */
export function curvaDaSemana(agenda: readonly number[], largura: number, rtl: boolean) {
  const pico = diaDePico(agenda);
  if (pico < 0) return null;
  const maior = Math.max(...agenda);
  const ultimo = agenda.length - 1;

  function ponto(qualquerDia: number) {
    const dia = clamp(qualquerDia, 0, ultimo);
    const x = (largura / agenda.length) * (dia + 0.5);
    return { x: rtl ? largura - x : x, y: base - ((base - topo) * (agenda[dia] ?? 0)) / maior };
  }

  // A Catmull-Rom tangent, held inside the chart so that the line never dips below zero.
  function controlo(dia: number, sentido: 1 | -1) {
    const [antes, { x, y }, depois] = [ponto(dia - sentido), ponto(dia), ponto(dia + sentido)];
    return par(x + (depois.x - antes.x) / 6, clamp(y + (depois.y - antes.y) / 6, topo, base));
  }

  const em = (dia: number) => par(ponto(dia).x, ponto(dia).y);
  const trocos = agenda
    .slice(1)
    .map((_, dia) => `C${controlo(dia, 1)} ${controlo(dia + 1, -1)} ${em(dia + 1)}`);
  const linha = `M${em(0)}${trocos.join('')}`;
  return {
    linha,
    area: `${linha}L${par(ponto(ultimo).x, base)}L${par(ponto(0).x, base)}Z`,
    pico: ponto(pico),
  };
}
