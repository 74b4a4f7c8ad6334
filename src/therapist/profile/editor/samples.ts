import type { MontraEmEdicao } from './montra';

export const MONTRA_DE_AMOSTRA: MontraEmEdicao = {
  name: 'Marta Ribeiro',
  headline: 'Massagem de relaxamento e terapêutica',
  bio: 'Trabalho sem pressa e começo sempre por ouvir: cada sessão é feita à medida do dia que trazes.',
  experience: 'Oito anos de prática, cinco deles numa clínica de fisioterapia.',
  zone: 'Loulé, Faro',
  space_address: '',
  travel_fee_eur: '5',
  service_mode: 'ambos',
  calendar_theme: 'sereno',
  avatar: null,
  discoverable: true,
  slug: 'marta-ribeiro',
  services: [
    { service: 'relaxamento', duration_min: 60, price_eur: 60 },
    { service: 'relaxamento', duration_min: 90, price_eur: 85 },
    { service: 'terapeutica', duration_min: 60, price_eur: 70 },
    { service: 'desportiva', duration_min: 45, price_eur: 55 },
  ],
  photos: [],
};
