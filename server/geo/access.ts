import { endpoint } from '../kit/access';

export const access = [
  endpoint('GET /api/geo/zona', 'everyone'),
  endpoint('GET /api/geo/concelho', 'everyone'),
  endpoint('GET /api/lugares', 'everyone'),
];
