import { haDias } from '../kit/datas';
import type { AdminPenalizacaoItem } from './replies';

export const MOCK_PENALIZACOES: AdminPenalizacaoItem[] = [
  {
    id: 'penalizacao-1',
    nome: 'Tiago Mendes',
    amountCents: -60,
    contestedAt: haDias(1),
    contestReason: 'Tive de levar o meu filho às urgências nessa manhã.',
    booking: { service: 'desportiva', priceEur: 60, startsAt: `${haDias(2).slice(0, 10)}T15:00:00Z` },
    massagistaId: null,
    antecedenciaMin: 250,
    historial: { outras: 2, anuladas: 1, mantidas: 0, emAnalise: 0, porContestar: 1 },
  },
];
