import type { Coordenada } from '@/client/search/geo';
import { camadaDe, centroDe } from '@/globe/zones/areas';
import { PORTUGAL } from '@/globe/zones/codigosDePais';
import { DISTRITOS } from '@/globe/zones/zona';
import { angulo, RAIO_DA_TERRA_KM } from '@/rules/places/esfera';
import { normalizeZone } from '@/rules/places/textoDaZona';
import { gazetteer, type Place } from './gazetteer';

const MAX_SUGGESTIONS = 6;

/** People also qualify a town by the city next to it: "Almada, Lisboa". */
const NEXT_TO_KM = 30;

/** Too wide to be a place, and not short for one: "Minho" is not Vieira do Minho. */
const PROVINCES = ['alentejo', 'beira', 'centro', 'douro', 'minho', 'norte', 'ribatejo', 'sul'];

const SEPARATOR = /[,;/()]|\s[-–]\s/;
const TITLE = /^(distrito|concelho|ilha|regiao autonoma)( d[aeo]s?)? /;

/** The towns of that very name, then those that begin with it, then those with a word that does. */
export function procurarLugares(text: string) {
  const wanted = normalizeZone(text);
  if (!wanted) return [];
  const towns = gazetteer().filter(({ kind }) => kind !== 'region');

  const matches = new Set([
    ...towns.filter(({ nomeNorm }) => nomeNorm === wanted),
    ...towns.filter(({ nomeNorm }) => nomeNorm.startsWith(wanted)),
    ...towns.filter(({ nomeNorm }) => nomeNorm.includes(` ${wanted}`)),
  ]);
  return [...matches]
    .slice(0, MAX_SUGGESTIONS)
    .map(({ kind, within, ...place }) => ({ ...place, osmId: `${place.lat},${place.lng}` }));
}

const countryNamed = (name: string) =>
  camadaDe('paises').find(({ props }) => normalizeZone(props.n ?? '') === name);

const words = (name: string) => ` ${name.replaceAll('-', ' ')} `;

/** The places called just that, and those that it is short for: "Gaia" is Vila Nova de Gaia, but "Gai" is nowhere. */
function placesNamed(name: string) {
  const wanted = words(name);
  const found = gazetteer().filter(({ nomeNorm }) => words(nomeNorm).includes(wanted));
  const exact = found.filter(({ nomeNorm }) => words(nomeNorm) === wanted);
  return { exact, longer: PROVINCES.includes(name) || countryNamed(name) ? [] : found };
}

/** Cuba is in the Alentejo. */
const countryMeant = (name: string) => (placesNamed(name).exact.length > 0 ? undefined : countryNamed(name));

const firstWithAny = (...lists: Place[][]) => lists.find((list) => list.length > 0) ?? [];

const isArea = ({ kind }: Place) => kind !== 'town';

/** A municipality or a region outranks the villages that share its name. */
const foremost = (places: Place[]) => firstWithAny(places.filter(isArea), places);

/** Those of the places that lie in a qualifier, its own municipality before its district. */
function inside(places: Place[], qualifiers: Place[]): Place[] {
  const qualifies = (name?: string) => qualifiers.some(({ nome }) => nome === name);
  return firstWithAny(
    places.filter(({ within }) => qualifies(within[0])),
    places.filter(({ within }) => within.some(qualifies)),
  );
}

function nextTo(places: Place[], qualifiers: Place[]): Place[] {
  const km = (a: Place, b: Place) => RAIO_DA_TERRA_KM * angulo(a.lng, a.lat, b.lng, b.lat);
  return places.filter((place) => qualifiers.some((qualifier) => km(place, qualifier) <= NEXT_TO_KM));
}

/** People drop a "Vila Nova de", so "Famalicão" may be that municipality or the village of that very name. */
function unqualified(exact: Place[], longer: Place[]): Place[] {
  if (exact.some(isArea)) return exact.filter(isArea);
  const rivals = longer.filter((place) => isArea(place) && /^Vila \S+ de /.test(place.nome));
  return exact.length > 0 ? [...exact, ...rivals] : foremost(longer);
}

/** What a name may mean, given what the text after it may mean. */
function meanings(qualifiers: Place[], name: string): Place[] {
  const { exact, longer } = placesNamed(name);
  const districts = exact.filter((place) => isArea(place) && Object.values(DISTRITOS).includes(place.nome));
  // A district's name is not short for a village's: "Porto, Lisboa" is two cities, and not Porto Salvo.
  const shortFor = districts.length > 0 ? longer.filter(isArea) : longer;
  const fitting = foremost(
    firstWithAny(inside(exact, qualifiers), nextTo(exact, qualifiers), inside(shortFor, qualifiers)),
  );
  if (fitting.length === 1) return fitting;

  // The qualifier stands in for a neighbourhood that is not known there, which a district never is.
  return firstWithAny(districts, qualifiers.filter(isArea), unqualified(exact, longer), qualifiers);
}

function partsOf(text: string): string[] {
  return text.split(SEPARATOR).flatMap((part) => normalizeZone(part).replace(TITLE, '') || []);
}

const theOnly = ([place, another]: Place[]) => (place && !another ? place : null);

/** The place in Portugal that a text such as "Lagoa, Açores" means. Null when it could mean several. */
export function encontrarLugar(text: string): Place | null {
  const parts = partsOf(text);
  const country = countryMeant(normalizeZone(text)) ?? countryMeant(parts.at(-1) ?? '');
  return country && country.props.a !== PORTUGAL ? null : theOnly(parts.reduceRight(meanings, []));
}

/** One name in a list of places, where the others may decide among its namesakes but never stand in for it. */
export function encontrarNaLista(name: string, list: string): Place | null {
  const [own = ''] = partsOf(name);
  const { exact } = placesNamed(own);
  const others = partsOf(list).flatMap((part) => (part === own ? [] : meanings([], part)));
  return (
    theOnly(foremost(firstWithAny(inside(exact, others), nextTo(exact, others)))) ?? encontrarLugar(name)
  );
}

/** A point to measure distances from, for a text that names a country and nothing else. */
export function encontrarPais(text: string): Coordenada | null {
  const country = countryMeant(normalizeZone(text));
  if (!country) return null;
  const { lat, lon } = centroDe(country);
  return { lat, lng: lon };
}
