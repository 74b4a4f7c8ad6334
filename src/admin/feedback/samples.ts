import { haDias } from '../kit/datas';
import type { AdminFeedbackItem } from './replies';

const COMUM = {
  status: 'novo',
  platform: 'native',
  app_version: '1.0.0',
  authorId: null,
  authorRole: 'cliente',
  screenshotUrl: null,
  temPrint: false,
};

export const MOCK_FEEDBACK: AdminFeedbackItem[] = [
  {
    ...COMUM,
    id: 'relato-1',
    kind: 'bug',
    message: 'O teclado tapa o botão de enviar.',
    created_at: haDias(0),
    page: '/falar',
    author: 'Carla Esteves',
    temPrint: true,
  },
  {
    ...COMUM,
    id: 'relato-2',
    kind: 'ideia',
    message: 'Gostava de oferecer uma massagem a outra pessoa.',
    created_at: haDias(2),
    page: '/cliente',
    author: 'João Bastos',
  },
  {
    ...COMUM,
    id: 'relato-3',
    kind: 'bug',
    message: 'A fotografia aparecia de lado.',
    status: 'resolvido',
    created_at: haDias(9),
    page: null,
    author: 'Eva Salgado',
  },
];
