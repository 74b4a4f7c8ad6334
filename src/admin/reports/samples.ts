import { haDias } from '../kit/datas';
import type { AdminDenunciaItem } from './replies';

export const MOCK_DENUNCIAS: AdminDenunciaItem[] = [
  {
    id: 'denuncia-1',
    reasonLabel: 'Problema de segurança',
    seguranca: true,
    reporterNome: 'Marta Figueiredo',
    reporterPapel: 'massagista',
    reportedNome: 'Hugo Machado',
    reportedPapel: 'cliente',
    ordemContraDenunciado: 2,
    details: 'Havia mais pessoas em casa do que o combinado. Saí antes de começar.',
    createdAt: haDias(1),
    status: 'open',
  },
  {
    id: 'denuncia-2',
    reasonLabel: 'Não compareceu',
    reporterNome: 'Carla Esteves',
    reporterPapel: 'cliente',
    reportedNome: 'Rui Valente',
    reportedPapel: 'massagista',
    details: 'Esperei quarenta minutos e ninguém apareceu.',
    createdAt: haDias(3),
    bookingId: 'marcacao-1',
    clienteNome: 'Carla Esteves',
    massagistaNome: 'Rui Valente',
    payStatus: 'paid',
    pagoCents: 6000,
    sessaoEm: `${haDias(3).slice(0, 10)}T10:00:00Z`,
    liquidoMassagistaEur: 54.8,
    status: 'open',
  },
];
