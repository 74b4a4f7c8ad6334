import { settings } from '@/core/settings';
import { haDias } from '../kit/datas';
import type { AdminCertItem } from './replies';

export const MOCK_CERTIFICADOS: AdminCertItem[] = [
  {
    id: 'cert-1',
    nome: 'Olga Ferraz',
    type: 'dgert',
    submittedAt: haDias(6),
    docUrl: `${settings.webOrigin}/cartao.png`,
    kyc: 'approved',
    massagistaId: 'conta-2',
  },
  {
    id: 'cert-2',
    nome: 'Xavier Couto',
    type: 'formacao',
    submittedAt: haDias(1),
    docUrl: null,
    kyc: 'pending',
    massagistaId: 'conta-3',
  },
];
