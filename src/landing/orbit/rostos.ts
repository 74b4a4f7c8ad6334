import { zonaLegivel } from '@/rules/places/zonaLegivel';

const ROSTOS_NO_MAXIMO = 12;

export type Rosto = { id: string; slug: string; nome: string; foto: string | null; zona: string | null };
export type LinhaDeRosto = Record<'id' | 'slug' | 'full_name' | 'avatar_url' | 'zone', string | null>;

/** Who was drawn when. The faces are read again and again, and must not change places each time. */
const sorte = new Map<string, number>();

function sorteDe({ id }: Rosto): number {
  const numero = sorte.get(id) ?? Math.random();
  sorte.set(id, numero);
  return numero;
}

export function escolherRostos(linhas: readonly LinhaDeRosto[]): Rosto[] {
  const rostos = linhas.flatMap(({ id, slug, full_name, avatar_url, zone }) =>
    id && slug && full_name ? [{ id, slug, nome: full_name, foto: avatar_url, zona: zonaLegivel(zone) }] : [],
  );
  return rostos.sort((a, b) => sorteDe(a) - sorteDe(b)).slice(0, ROSTOS_NO_MAXIMO);
}
