import { DEMO_MASSAGISTAS, INES, MARTA, RUI, TIAGO } from '@/marketplace/demo/massagistas';
import type { LeiturasDoGlobo } from './records';

const LOULE = { terra: 'Loulé', lat: 37.138, lng: -8.02 };
const SEGUNDA_A_SABADO = 0b0111111;

export const AMOSTRA_DO_GLOBO: LeiturasDoGlobo = {
  pontos: [
    { massagista_id: INES.id, ...LOULE },
    { massagista_id: TIAGO.id, ...LOULE },
    { massagista_id: MARTA.id, terra: 'Quarteira', lat: 37.075, lng: -8.1 },
    { massagista_id: RUI.id, terra: 'Almancil', lat: 37.087, lng: -8.031 },
  ],
  montra: [...DEMO_MASSAGISTAS],
  agenda: DEMO_MASSAGISTAS.map(({ id }) => ({
    massagista_id: id,
    dias: SEGUNDA_A_SABADO,
    livre_agora: id === INES.id,
    livre_hoje: true,
  })),
};
