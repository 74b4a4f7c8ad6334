import { z } from 'zod';
import { mesmaZona } from '@/rules/places/textoDaZona';
import { encontrarNaLista } from '../geo/lugares';
import type { Sql } from '../kit/sql';

type Place = { nome: string; lat: number; lng: number };

/** A place as `/api/lugares` gave it. */
export const PickedPlace = z.object({
  nome: z.string(),
  lat: z.number().min(-90).max(90).optional(),
  lng: z.number().min(-180).max(180).optional(),
});

const hasPoint = (place: z.infer<typeof PickedPlace>): place is Place =>
  place.lat !== undefined && place.lng !== undefined;

/**
 * Puts the therapist on the map in each locality that the zone names. Several towns can share a name, so a
 * pick comes first, then the point kept from an earlier save, and only then the gazetteer.
 */
export async function savePlaces(
  sql: Sql,
  userId: string,
  zone: string,
  picked: z.infer<typeof PickedPlace>[],
) {
  const kept =
    await sql<Place>`delete from massagista_lugares where massagista_id = ${userId} returning nome, lat, lng`;
  const known = [...picked.filter(hasPoint), ...kept];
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
