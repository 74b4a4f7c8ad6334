import { settings } from '@/core/settings';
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
  { service: 'relaxamento', duration_min: 60, price_eur: 55 },
  { service: 'relaxamento', duration_min: 90, price_eur: 85 },
  { service: 'terapeutica', duration_min: 60, price_eur: 70 },
  { service: 'terapeutica', duration_min: 120, price_eur: 150 },
];
