// The pass's dark surfaces look the same in both themes.

export const NOITE = { a: '#15665f', b: '#0f524c', c: '#09332f' } as const;

export const BARRA = { de: '#6fe0c1', ate: '#1f9a86', reflexo: 'rgba(255,255,255,0.38)' } as const;

export const SOBRE_A_NOITE = {
  forte: '#ffffff',
  suave: 'rgba(255,255,255,0.85)',
} as const;

export const DOURADO = { texto: '#fbe3a6', halo: '#e6bd76' } as const;

/** From the top-left corner to the bottom-right one. */
export const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } } as const;
