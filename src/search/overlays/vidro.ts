/** The translucent surface of everything that floats over the globe. */
export const VIDRO = 'border border-line bg-surface/86';

export const SOMBRA_DE_LISTA = { boxShadow: '0 10px 28px rgba(0,0,0,0.2)' };
