import { zonaLegivel } from '@/rules/places/zonaLegivel';

const ROSTOS_NO_MAXIMO = 12;

export type Rosto = { id: string; slug: string; nome: string; foto: string | null; zona: string | null };
export type LinhaDeRosto = Record<'id' | 'slug' | 'full_name' | 'avatar_url' | 'zone', string | null>;

/** A shuffled copy. */
function sortear<Item>(lista: readonly Item[]): Item[] {
  const copia = [...lista];
  for (let i = copia.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [copia[i], copia[j]] = [copia[j] as Item, copia[i] as Item];
  }
  return copia;
}

export function escolherRostos(linhas: readonly LinhaDeRosto[]): Rosto[] {
  const rostos = linhas.flatMap(({ id, slug, full_name, avatar_url, zone }) =>
    id && slug && full_name ? [{ id, slug, nome: full_name, foto: avatar_url, zona: zonaLegivel(zone) }] : [],
  );
  return sortear(rostos).slice(0, ROSTOS_NO_MAXIMO);
}
