import { endpoint, hiddenRows, ownRows, procedure } from '../kit/access';

export const access = [
  ownRows('favorites', 'cliente', { writes: 'insert(cliente_id, massagista_id) delete' }),
  hiddenRows('lembretes'),
  procedure('massagistas_por_distancia', 'everyone'),
  procedure('self_switch_to_massagista', 'users'),
  endpoint('POST /api/app/conta', 'users', () => ({ acao: 'desativar' })),
  endpoint('POST /api/app/push/test', 'admins', () => ({})),
  endpoint('GET /api/app/lembretes', 'users'),
  endpoint('POST /api/app/lembretes', 'users', () => ({ ligado: true })),
];
