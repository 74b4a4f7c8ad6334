import type { DadosDoCheckin } from './checkin';

export const CHECKIN_DE_AMOSTRA: DadosDoCheckin = {
  contagem: 12,
  hojeFeito: false,
  folgas: 3,
  premioId: null,
  sessoes: [],
};
