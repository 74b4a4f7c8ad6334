// Measures the script time from a change of filter to the search's new figures, with far more places
// than the product has.
import { R_LINHA } from '@/globe/globo';
import { resumoDoGlobo } from '@/globe/zones/resumoDoGlobo';
import { agruparTerras } from '@/globe/zones/terras';
import { contarPainel, type Filtros, filtrarPontos } from '@/search/data/filtrar';
import { montarDados } from '@/search/data/montarDados';
import { type Figure, median } from './figure';

const PLACES = 5000;
const THERAPISTS = 2500;
const ROUNDS = 15;
const BUDGET_MS = 50;

// Spread evenly over mainland Portugal, where each place has to be found among the municipalities.
const pontos = Array.from({ length: PLACES }, (_, i) => ({
  massagista_id: String(i % THERAPISTS),
  lng: -8.7 + 1.6 * ((i * 0.7548776662) % 1),
  lat: 37.2 + 4.6 * ((i * 0.569840291) % 1),
  terra: `Terra ${i}`,
}));
const ids = Array.from({ length: THERAPISTS }, (_, i) => String(i));
const dados = montarDados(
  {
    montra: ids.map((id) => ({
      id,
      full_name: `Massagista ${id}`,
      avatar_url: null,
      price_eur: 50,
      avg_rating: 4.5,
      review_count: 10,
      services: ['relaxamento', 'desportiva'],
      service_mode: 'ambos',
      verified_certs: ['dgert'],
    })),
    agenda: ids.map((id) => ({ massagista_id: id, dias: 31, livre_agora: true, livre_hoje: true })),
  },
  new Date(),
);

// Everyone passes these filters, which is the slowest case.
const filtros: Filtros = { servico: 'desportiva', cert: 'dgert', disp: 'hoje' };

function count(pais: string | null): number {
  const start = performance.now();
  const terras = agruparTerras(filtrarPontos({ pontos, dados }, filtros), R_LINHA);
  resumoDoGlobo(terras);
  contarPainel({ pontos, dados }, terras, filtros, pais);
  return performance.now() - start;
}

export function measureSearch(): Figure[] {
  return [null, 'PT'].map((pais) => ({
    name: `Search filter change, ${PLACES} places (median, ${pais ? 'Portugal' : 'world'})`,
    value: median(Array.from({ length: ROUNDS }, () => count(pais))),
    budget: BUDGET_MS,
    unit: 'ms',
  }));
}
