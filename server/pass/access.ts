import { endpoint, hiddenRows, ownRows, type Scene } from '../kit/access';
import type { Sql } from '../kit/sql';

const climb = ({ therapist }: Scene, sql: Sql) => sql`
  insert into checkins_diarios (massagista_id, dia)
  select ${therapist.id}, current_date - 30 - days from generate_series(1, 1500) days`;

export const access = [
  ownRows('checkins_diarios', 'massagista'),
  hiddenRows('booking_checkins'),
  hiddenRows('chegadas_ao_perfil'),

  endpoint('GET /api/app/passe', 'users'),
  endpoint(
    'POST /api/app/passe',
    'users',
    async (scene, sql) => {
      await climb(scene, sql);
      return { nivel: 10 };
    },
    'massagista',
  ),
  endpoint(
    'POST /api/app/passe/sessao-zero',
    'users',
    async ({ therapist, booking }, sql) => {
      await sql.insert('passe_resgates', { utilizador_id: therapist.id, papel: 'massagista', nivel: 15 });
      return { nivel: 15, bookingId: booking.id };
    },
    'massagista',
  ),
  endpoint('GET /api/app/passe/chegadas', 'users'),
  endpoint('GET /api/app/passe/clientes', 'users'),
  endpoint('GET /api/app/passe/selo', 'everyone'),
];
