import { z } from 'zod';
import { mesmaZona } from '@/rules/places/textoDaZona';
import { MAX_ZONA } from '@/rules/therapist/perfil';
import { encontrarNaLista, procurarLugares } from '../geo/lugares';
import type { Sql } from '../kit/sql';
import type { Place } from '../marketplace/createTherapist';

/** Places as `/api/lugares` gave them. */
export const PickedPlaces = z
  .array(z.object({ nome: z.string().max(MAX_ZONA), lat: z.number().optional(), lng: z.number().optional() }))
  .max(100);

/** The place itself, or nothing when it was not given there: whoever sends a point of their own is not on the map. */
const asGiven = (picked: z.infer<typeof PickedPlaces>[number]): Place[] =>
  procurarLugares(picked.nome).filter(
    ({ nome, lat, lng }) => nome === picked.nome && lat === picked.lat && lng === picked.lng,
  );

/**
 * Puts the therapist on the map in each locality that the zone names. Several towns can share a name, so a
 * pick comes first, then the point kept from an earlier save, and only then the gazetteer.
 */
export async function savePlaces(
  sql: Sql,
  userId: string,
  zone: string,
  picked: z.infer<typeof PickedPlaces>,
) {
  const kept =
    await sql<Place>`delete from massagista_lugares where massagista_id = ${userId} returning nome, lat, lng`;
  const known = [...picked.flatMap(asGiven), ...kept];
  const find = (name: string) =>
    known.find(({ nome }) => mesmaZona(nome, name)) ?? encontrarNaLista(name, zone);

  // "Sintra e Cascais" names two places, unless some town is called just that.
  const places = zone
    .split(/[,;/]/)
    .flatMap((part) => find(part) ?? part.split(/\se\s/i).flatMap((name) => find(name) ?? []));
  for (const { nome, lat, lng } of places) {
    await sql`
      insert into massagista_lugares (massagista_id, nome, lat, lng) values (${userId}, ${nome}, ${lat}, ${lng})
      on conflict do nothing`;
  }
}
