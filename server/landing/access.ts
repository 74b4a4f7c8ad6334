import { endpoint } from '../kit/access';

export const access = [
  endpoint('GET /api/app/beta', 'users'),
  endpoint('POST /api/app/beta', 'users', () => ({ googleEmail: 'clara@gmail.test' })),
  endpoint('GET /api/app/partilha-exemplo', 'everyone'),
];
