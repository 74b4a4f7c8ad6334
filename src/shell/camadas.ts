/** Stacking levels of the root layout's overlays. At equal level the one mounted later lies above. */
export const CAMADA = {
  barra: 30,
  primeiraVez: 40,
  arranque: 41,
  bolha: 45,
  termos: 45,
  aviso: 50,
  splash: 50,
} as const;

/** The paper of the native splash screen, which the opening and the welcome continue in both themes. */
export const COR_DE_ABERTURA = '#F6EEE7';
