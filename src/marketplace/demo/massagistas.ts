import { MOCK_USER } from '@/core/auth/mockSession';
import { SITE } from '@/marketplace/links';
import type { CertType } from '@/rules/certificates/selos';
import type { JanelaSemanal } from '@/rules/records/availability';
import type { Formacao, MassagistaPorLink } from '@/rules/records/massagista';
import { type ServiceSlug, serviceImage } from '@/rules/services/catalogue';
import { AVALIACOES_PROPRIAS, PERFIL_PROPRIO } from './propria';

export type DemoMassagista = MassagistaPorLink & {
  slug: string;
  full_name: string;
  price_eur: number;
  price_max: number;
  services: [ServiceSlug, ...ServiceSlug[]];
  formacoes: (Formacao & { type: CertType })[];
  marcavel: boolean;
};

function persona(number: number, fullName: string, handle: string) {
  return {
    id: `d0000000-0000-4000-8000-${String(number).padStart(12, '0')}`,
    full_name: fullName,
    slug: `${handle}-demo`,
    avatar_url: `${SITE}/demo/${handle}.jpg`,
    zone_norm: null,
    indisponivel_de_momento: false,
    min_price_duration: 60,
    accepts_gender: 'todos',
    calendar_theme: 'sereno',
    marcavel: true,
  } as const;
}

export const INES: DemoMassagista = {
  ...persona(1, 'Inês Carvalho', 'ines-carvalho'),
  gender: 'feminino',
  zone: 'Loulé',
  headline: 'Massagem terapêutica e de tecidos profundos, sem pressa',
  bio: 'Ajudo quem passa o dia ao computador a voltar a sentir as costas e os ombros leves.',
  experience: 'Trabalho há 5 anos em clínica e ao domicílio.',
  price_eur: 55,
  price_max: 90,
  avg_rating: 4.8,
  review_count: 27,
  recommend_pct: 96,
  recommend_count: 25,
  travel_fee_eur: 5,
  service_mode: 'ambos',
  services: ['terapeutica', 'tecidos-profundos', 'relaxamento'],
  verified_certs: ['dgert'],
  formacoes: [
    {
      type: 'dgert',
      issuer: 'Escola de Massagem do Barrocal',
      course_name: 'Massagem Terapêutica',
      hours: 350,
      completed_on: '2021-06-18',
    },
  ],
  created_at: '2026-02-10T09:00:00.000Z',
};

export const TIAGO: DemoMassagista = {
  ...persona(2, 'Tiago Mendes', 'tiago-mendes'),
  gender: 'masculino',
  zone: 'Loulé',
  headline: 'Massagem desportiva e de tecidos profundos para quem treina',
  bio: 'Acompanho corredores e ciclistas, da preparação da prova à recuperação do dia seguinte.',
  experience: 'Trabalho há 4 anos com atletas e clubes da região.',
  price_eur: 60,
  price_max: 85,
  avg_rating: 4.6,
  review_count: 14,
  recommend_pct: 93,
  recommend_count: 13,
  travel_fee_eur: 0,
  service_mode: 'espaco',
  services: ['desportiva', 'tecidos-profundos'],
  verified_certs: ['dgert'],
  formacoes: [
    {
      type: 'dgert',
      issuer: 'Academia Corpo em Movimento',
      course_name: 'Massagem Desportiva',
      hours: 280,
      completed_on: '2022-09-30',
    },
  ],
  created_at: '2026-03-02T09:00:00.000Z',
};

export const MARTA: DemoMassagista = {
  ...persona(3, 'Marta Figueiredo', 'marta-figueiredo'),
  gender: 'feminino',
  zone: 'Quarteira',
  headline: 'Relaxamento, drenagem linfática e massagem facial',
  bio: 'Gosto de sessões calmas, de toque leve, em que o tempo parece andar mais devagar.',
  experience: 'Trabalho há 3 anos em spas de hotel.',
  price_eur: 50,
  price_max: 75,
  avg_rating: 5,
  review_count: 6,
  recommend_pct: 100,
  recommend_count: 6,
  travel_fee_eur: 8,
  service_mode: 'ambos',
  services: ['relaxamento', 'drenagem', 'facial'],
  verified_certs: ['ensino_superior'],
  formacoes: [
    {
      type: 'ensino_superior',
      issuer: 'Escola Superior de Saúde da Ria',
      course_name: 'Termalismo e Bem-Estar',
      hours: null,
      completed_on: '2023-07-14',
    },
  ],
  created_at: '2026-04-21T09:00:00.000Z',
};

export const RUI: DemoMassagista = {
  ...persona(4, 'Rui Valente', 'rui-valente'),
  gender: 'masculino',
  zone: 'Almancil',
  headline: 'Shiatsu e massagem craniana para desligar a cabeça',
  bio: 'Levo o futon até ti e acerto cada sessão pelo ritmo da tua respiração.',
  experience: 'Pratico shiatsu há 7 anos.',
  price_eur: 65,
  price_max: 110,
  avg_rating: 4.9,
  review_count: 41,
  recommend_pct: 98,
  recommend_count: 39,
  travel_fee_eur: 10,
  service_mode: 'ambos',
  services: ['shiatsu', 'craniana', 'relaxamento'],
  verified_certs: ['especializacao'],
  formacoes: [
    {
      type: 'especializacao',
      issuer: 'Instituto Sol Nascente',
      course_name: 'Especialização em Shiatsu',
      hours: 500,
      completed_on: '2019-11-02',
    },
  ],
  created_at: '2026-01-08T09:00:00.000Z',
};

export const DEMO_MASSAGISTAS: DemoMassagista[] = [INES, TIAGO, MARTA, RUI];

/** Clients of the samples reach her by her link only. */
export const PROPRIA: DemoMassagista = {
  ...INES,
  ...PERFIL_PROPRIO,
  id: MOCK_USER.id,
  services: ['relaxamento', 'terapeutica'],
  price_eur: 55,
  price_max: 150,
  min_price_duration: 45,
  review_count: AVALIACOES_PROPRIAS,
  recommend_pct: 95,
  recommend_count: AVALIACOES_PROPRIAS,
};

export const DEMO_KMS: Record<string, { km: number; terra: string }> = {
  [INES.id]: { km: 1.2, terra: 'Loulé' },
  [TIAGO.id]: { km: 3.4, terra: 'Loulé' },
  [MARTA.id]: { km: 9.1, terra: 'Quarteira' },
  [RUI.id]: { km: 12.6, terra: 'Almancil' },
};

export const DEMO_CAPAS = capasDe(DEMO_MASSAGISTAS);

export const DEMO_JANELAS: JanelaSemanal[] = [
  { weekday: 0, start_time: '09:00', end_time: '13:00' },
  { weekday: 0, start_time: '15:00', end_time: '19:00' },
  { weekday: 1, start_time: '09:00', end_time: '13:00' },
  { weekday: 2, start_time: '10:00', end_time: '18:00' },
  { weekday: 3, start_time: '09:00', end_time: '13:00' },
  { weekday: 3, start_time: '15:00', end_time: '19:00' },
  { weekday: 4, start_time: '10:00', end_time: '16:00' },
  { weekday: 5, start_time: '10:00', end_time: '14:00' },
];

export function capaDe(m: DemoMassagista): string {
  return SITE + serviceImage(m.services[0]);
}

function capasDe(massagistas: DemoMassagista[]): Record<string, string> {
  return Object.fromEntries(massagistas.map((m) => [m.id, capaDe(m)]));
}

/** Finds a therapist by id or by slug. */
export function demoMassagista(key: string): DemoMassagista | null {
  return [...DEMO_MASSAGISTAS, PROPRIA].find((m) => m.id === key || m.slug === key) ?? null;
}

export function demoProcura() {
  return { massagistas: DEMO_MASSAGISTAS, covers: DEMO_CAPAS, kms: DEMO_KMS, porDistancia: true };
}

export function demoGuardados() {
  const massagistas = [INES, TIAGO];
  return { massagistas, covers: capasDe(massagistas) };
}
