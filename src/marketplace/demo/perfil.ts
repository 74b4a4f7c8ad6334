import { SITE } from '@/marketplace/links';
import type { MassagistaReviewPublico, MassagistaService } from '@/rules/records/massagista';
import { DAY_MS } from '@/rules/time/units';
import { capaDe, DEMO_JANELAS, demoMassagista, PROPRIA } from './massagistas';
import { HORARIO_PROPRIO, MENU_PROPRIO, SESSOES_PROPRIAS } from './propria';

const AVALIACOES = [
  {
    rating: 5,
    author_first_name: 'Sofia',
    comment: 'Saí da sessão com as costas leves como já não me lembrava.',
  },
  {
    rating: 5,
    author_first_name: 'Miguel',
    comment: 'Chegou à hora, explicou tudo e acertou na pressão à primeira.',
  },
  {
    rating: 4,
    author_first_name: 'Helena',
    comment: 'Muito boa massagem, só tive pena de não ter marcado mais tempo.',
  },
];
const DIAS_ENTRE_AVALIACOES = 9;
const SESSOES_POR_AVALIACAO = 4;

export function demoServicos(key: string): MassagistaService[] {
  const m = demoMassagista(key);
  if (!m) return [];
  const [first, second, third] = m.services;
  const midpoint = Math.round((m.price_eur + m.price_max) / 2);
  const opcoes: MassagistaService[] = [
    { service: first, duration_min: 60, price_eur: m.price_eur },
    { service: first, duration_min: 90, price_eur: midpoint },
  ];
  if (second) opcoes.push({ service: second, duration_min: 60, price_eur: midpoint });
  if (third) opcoes.push({ service: third, duration_min: 90, price_eur: m.price_max });
  return opcoes;
}

export function demoReviews(key: string): MassagistaReviewPublico[] {
  const m = demoMassagista(key);
  if (!m) return [];
  return AVALIACOES.slice(0, m.review_count).map((avaliacao, index) => ({
    ...avaliacao,
    id: `demo-review-${m.id}-${index}`,
    massagista_id: m.id,
    recommend: true,
    created_at: new Date(Date.now() - (index + 1) * DIAS_ENTRE_AVALIACOES * DAY_MS).toISOString(),
  }));
}

export function demoPerfil(key: string) {
  const m = demoMassagista(key);
  const perfil = {
    m,
    services: demoServicos(key),
    gallery: m ? [capaDe(m), `${SITE}/ambientes/casa.jpg`] : [],
    reviews: demoReviews(key),
    totalFeitas: (m?.review_count ?? 0) * SESSOES_POR_AVALIACAO,
    isFav: false,
    availability: DEMO_JANELAS,
  };
  if (m !== PROPRIA) return perfil;
  return {
    ...perfil,
    services: MENU_PROPRIO,
    gallery: [],
    totalFeitas: SESSOES_PROPRIAS,
    availability: HORARIO_PROPRIO,
  };
}
