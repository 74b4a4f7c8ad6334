/** Inner space of a box. */
export const ESPACO = { nenhum: 0, justo: 12, normal: 16, largo: 20, amplo: 24 } as const;
export type Espaco = keyof typeof ESPACO;

/** Gap between the children of a box. */
export const RESPIRO = { nenhum: 0, colado: 4, justo: 8, normal: 12, largo: 16 } as const;
export type Respiro = keyof typeof RESPIRO;

export const RAIO = 16;

/** What a screen's own list leaves at its end to clear the floating bar: as a class, and in points. */
export const RESPIRO_INFERIOR = 'pb-32';
export const RESPIRO_INFERIOR_PT = 128;
