/** The zooms at which the flat globe changes its level of detail. */
export const NIVEIS = {
  mundo50: 2.2,
  semGrelha: 6,
  pedirRegioes: 8,
  regioes: 12,
  pedirConcelhos: 24,
  concelhos: 30,
  maximo: 64,
} as const;
