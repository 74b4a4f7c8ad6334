import { endpoint, hiddenRows } from '../kit/access';

const QUEUES = ['certificados', 'creditos', 'denuncias', 'feedback', 'penalizacoes', 'utilizadores'];

export const access = [
  hiddenRows('visitas'),
  hiddenRows('toques_do_registo'),
  ...['counts', 'visitas', ...QUEUES].map((name) => endpoint(`GET /api/app/admin/${name}`, 'admins')),
  ...QUEUES.map((name) => endpoint(`POST /api/app/admin/${name}`, 'admins')),
];
