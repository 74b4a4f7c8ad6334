export const ORBITA = {
  /** Diameter of a face. */
  bolha: 56,
  /** From the stage's edge to the path of the faces' centres. */
  recuo: 32,
  /** From the stage's edge to the centre disc. */
  anel: 76,
  voltaMs: 4200,
  curva: [0.45, 0.05, 0.25, 1],
} as const;

export function palcoDe(larguraDisponivel: number, compacto: boolean) {
  const lado = Math.min(compacto ? 320 : 420, larguraDisponivel);
  return {
    lado,
    raio: lado / 2 - ORBITA.recuo,
    disco: lado - 2 * ORBITA.anel,
    aura: lado - 80,
    /** The stage counts as on screen once this much of it shows. */
    margem: -Math.round(0.4 * lado),
  };
}

/** In degrees: the first face at the top, the others clockwise. */
export const anguloDeRepouso = (indice: number, total: number) => -90 + (indice * 360) / total;

/** A turn ends at 0. One that was interrupted finishes what it had left, in proportional time. */
export function proximaVolta(volta: number) {
  const de = volta < -0.5 ? volta : -360;
  return { de, duracao: Math.round((ORBITA.voltaMs * -de) / 360) };
}
