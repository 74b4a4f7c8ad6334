import { settings } from '@/core/settings';
import type { JanelaSemanal } from '@/rules/records/availability';
import type { MassagistaService } from '@/rules/records/massagista';

/** Whoever is signed in to a sample build, as a therapist: one person in the editor, the page and the account. */
export const PERFIL_PROPRIO = {
  full_name: settings.previewName,
  slug: 'marta-ribeiro',
  avatar_url: null,
  gender: 'feminino',
  headline: 'Massagem de relaxamento e terapêutica',
  bio: 'Trabalho sem pressa e começo sempre por ouvir: cada sessão é feita à medida do dia que trazes.',
  experience: 'Oito anos de prática, cinco deles numa clínica de fisioterapia.',
  zone: 'Loulé, Faro',
  service_mode: 'ambos',
  travel_fee_eur: 5,
  created_at: '2026-06-01T12:00:00Z',
} as const;

export const MENU_PROPRIO: MassagistaService[] = [
  { service: 'relaxamento', duration_min: 45, price_eur: 55 },
  { service: 'relaxamento', duration_min: 60, price_eur: 60 },
  { service: 'terapeutica', duration_min: 60, price_eur: 70 },
  { service: 'terapeutica', duration_min: 120, price_eur: 150 },
];

export const HORARIO_PROPRIO: JanelaSemanal[] = [
  ...[0, 1, 3, 4].map((weekday) => ({ weekday, start_time: '09:00', end_time: '18:00' })),
  { weekday: 2, start_time: '09:00', end_time: '13:00' },
  { weekday: 2, start_time: '15:00', end_time: '19:00' },
];

export const SESSOES_PROPRIAS = 38;
export const AVALIACOES_PROPRIAS = 22;
