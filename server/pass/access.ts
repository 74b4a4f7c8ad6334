import { endpoint, hiddenRows, ownRows } from '../kit/access';

export const access = [
  ownRows('checkins_diarios', 'massagista'),
  hiddenRows('booking_checkins'),
  hiddenRows('chegadas_ao_perfil'),

  endpoint('GET /api/app/passe', 'users'),
  endpoint('POST /api/app/passe', 'users'),
  endpoint('POST /api/app/passe/sessao-zero', 'users'),
  endpoint('GET /api/app/passe/chegadas', 'users'),
  endpoint('GET /api/app/passe/clientes', 'users'),
  endpoint('GET /api/app/passe/selo', 'everyone'),
];
