import { bucket, hiddenRows, ownRows, procedure, publicRows, type Scene } from '../kit/access';

const block = ({ client, therapist }: Scene) => ({ blocker_id: client.id, blocked_id: therapist.id });
const report = ({ client, booking }: Scene) => ({
  booking_id: booking.id,
  reporter_id: client.id,
  reason: 'spam',
});
const alert = ({ client }: Scene) => ({
  user_id: client.id,
  chave: 'distrito:08',
  nome: 'Faro',
  lat: 37,
  lon: -8,
});
const reward = ({ client }: Scene) => ({ utilizador_id: client.id, papel: 'cliente', nivel: 1 });

export const access = [
  ownRows('certifications', 'massagista', { writes: 'insert(massagista_id, type, document_path) delete' }),
  ownRows('massagista_photos', 'massagista', { writes: 'insert(massagista_id, path) delete' }),
  ownRows('massagista_services', 'massagista'),
  ownRows('availability', 'massagista'),
  hiddenRows('massagista_lugares'),
  ownRows('passe_resgates', 'cliente', { row: reward }),
  hiddenRows('milestone_credits'),
  procedure('e_massagista_verificado', 'everyone'),

  publicRows('massagistas_publicos'),
  publicRows('massagistas_por_link'),
  publicRows('massagista_services_publicos'),
  publicRows('massagista_fotos_publicas'),
  publicRows('massagista_reviews_publicos'),
  publicRows('massagista_stats_publicos'),
  publicRows('disponibilidade_publica'),
  publicRows('slots_ocupados'),

  ownRows('bookings', 'cliente'),
  ownRows('bookings_detalhe', 'massagista'),
  ownRows('booking_addresses', 'massagista'),
  ownRows('booking_transfers', 'massagista'),
  ownRows('massagista_ledger', 'massagista'),
  ownRows('reviews', 'cliente', { writes: 'insert(booking_id, author_id, recommend, rating, comment)' }),
  hiddenRows('reports', { writes: 'insert(id, booking_id, reason, details)', row: report }),
  ownRows('blocks', 'cliente', { writes: 'insert(blocker_id, blocked_id) delete', row: block }),
  ownRows('cliente_saude', 'cliente', {
    writes: 'insert update delete',
    row: ({ client }) => ({ cliente_id: client.id }),
  }),
  ownRows('booking_anamnese', 'cliente', {
    writes: 'delete',
    row: ({ booking }) => ({ booking_id: booking.id }),
  }),
  ownRows('alertas_zona', 'cliente', {
    writes: 'insert(chave, nome, lat, lon, conhecidas) delete',
    row: alert,
  }),

  bucket('avatars', 'public'),
  bucket('gallery', 'public'),
  bucket('certificates', 'private'),
];
