import { clamp } from '@/rules/clamp';

export const MARGEM_DA_FOLHA = { topo: 18, fundo: 12, lado: 12 };
export const RAIO_DA_FOLHA = 18;
/** Between doors, and between weeks. */
export const INTERVALO = 6;
/** How far the rings rise above the sheet. */
export const ARGOLAS_ACIMA = 16;

/** The header, weekday row, margins and legend around six weeks of doors. */
const A_VOLTA_DAS_PORTAS = 210;
const ALTURA_QUE_NAO_CEDE = 36;

export function medidasDaPorta({ width, height }: Medidas, arredondar: (pontos: number) => number) {
  // Half a point is given up so that rounding never pushes the seventh door out of the sheet.
  const lado = arredondar((width - 2 * MARGEM_DA_FOLHA.lado - 6 * INTERVALO) / 7 - 0.5);
  // The agenda does not scroll: on a wide screen the doors flatten so that the last week stays in reach.
  const alturaMax = Math.max(ALTURA_QUE_NAO_CEDE, (height - A_VOLTA_DAS_PORTAS) / 6);
  return { lado, altura: arredondar(Math.min(lado * 1.12, alturaMax)) };
}

export type Medidas = { width: number; height: number };
export type Retangulo = Medidas & { x: number; y: number };

/** The transform that lays the day panel over the door it grows from. */
export function partidaDoPainel(origem: Retangulo | null, caixa: Medidas | null) {
  if (!origem || !caixa) return { escala: 1, dx: 0, dy: 0 };
  return {
    escala: Math.max(origem.width / Math.max(1, caixa.width), origem.height / Math.max(1, caixa.height)),
    dx: origem.x + origem.width / 2 - caixa.width / 2,
    dy: origem.y + origem.height / 2 - caixa.height / 2,
  };
}

/** How far one item of a staggered entrance has come. A late window is shortened to end with the entrance. */
export function progressoNaJanela(entrada: number, inicio: number, duracao: number): number {
  'worklet';
  return clamp((entrada - inicio) / Math.min(duracao, 1 - inicio), 0, 1);
}
