import type { Position } from 'geojson';
import { numericToAlpha2, numericToAlpha3 } from 'i18n-iso-countries';
import { feature } from 'topojson-client';
import { topology } from 'topojson-server';
import type { GeometryCollection, Topology } from 'topojson-specification';
import type { Topologia } from '@/globe/data/camadas';
import { poligonosDe } from '@/globe/geometry/porAnel';
import { collection, labelPoint, readJson, type Shape } from './shapes';

type Country = Shape<{ name: string }>;

const NAMES = new Intl.DisplayNames('pt-PT', { type: 'region' });

/** Territories without an ISO code of their own, and names too long for a map. */
const BY_HAND: Record<string, { a: string; n: string }> = {
  'Ashmore and Cartier Is.': { a: 'ATC', n: 'Ilhas Ashmore e Cartier' },
  'Hong Kong': { a: 'HKG', n: 'Hong Kong' },
  'Indian Ocean Ter.': { a: 'IOA', n: 'Territórios Australianos do Índico' },
  Kosovo: { a: 'XKX', n: 'Kosovo' },
  Macao: { a: 'MAC', n: 'Macau' },
  'N. Cyprus': { a: 'CYN', n: 'Chipre do Norte' },
  'Siachen Glacier': { a: 'KAS', n: 'Glaciar de Siachen' },
  Somaliland: { a: 'SOL', n: 'Somalilândia' },
};

function identify({ id, properties }: Country) {
  const byHand = BY_HAND[properties.name];
  if (byHand) return byHand;
  const alpha2 = numericToAlpha2(String(id));
  if (!alpha2) throw new Error(`No code for ${properties.name}`);
  return { a: numericToAlpha3(String(id)), n: NAMES.of(alpha2) };
}

const lonOf = (point: Position) => point[0] ?? 0;
const latOf = (point: Position) => point[1] ?? 0;

function circlesThePole(ring: Position[]): boolean {
  const lons = ring.map(lonOf);
  return Math.max(...lons) - Math.min(...lons) > 350;
}

/**
 * Antarctica's coast circles the pole, so on a flat map it encloses nothing and cannot be
 * triangulated. This cuts it at the antimeridian and closes it along the bottom of the map.
 */
function closeAtThePole(rings: Position[][]): Position[][] {
  if (!rings.some(circlesThePole)) return rings;
  const coast = rings.flatMap((ring) => ring.slice(1)).filter((point) => latOf(point) > -89);
  const cut = coast.findIndex((point, i) => lonOf(coast.at(i - 1) ?? point) - lonOf(point) > 180);
  const eastwards = [...coast.slice(cut), ...coast.slice(0, cut)];
  const edge = latOf(eastwards[0] ?? []);
  const bottom = [180, 90, 0, -90, -180].map((lon) => [lon, -89.9]);
  const inland = eastwards.filter((point) => Math.abs(lonOf(point)) < 180);
  return [[[-180, edge], ...inland, [180, edge], ...bottom, [-180, edge]]];
}

export function world(scale: '110m' | '50m'): Topologia {
  const atlas = readJson<Topology<{ countries: GeometryCollection }>>(
    require.resolve(`world-atlas/countries-${scale}.json`),
  );
  const countries = (feature(atlas, atlas.objects.countries).features as Country[]).map((country): Shape => {
    const identity = identify(country);
    return {
      type: 'Feature',
      // Only the finer layer is asked where a country is.
      properties: scale === '50m' ? { ...identity, ...labelPoint(country) } : identity,
      geometry:
        identity.a === 'ATA'
          ? { type: 'MultiPolygon', coordinates: poligonosDe(country).map(closeAtThePole) }
          : country.geometry,
    };
  });
  return topology({ countries: collection(countries) }, 1e5) as Topologia;
}
