import { camadaDe } from '@/globe/zones/areas';
import type { Zona } from '@/globe/zones/zona';
import { chaveDoConcelho, concelhoDaZona } from '@/globe/zones/zonaEm';
import { mesmaZona } from '@/rules/places/textoDaZona';

/** The text by which the list finds a zone again: its name, qualified when another municipality bears it. */
export function nomeParaProcurar(zona: Zona): string {
  const concelho = concelhoDaZona(zona);
  const temHomonimo =
    concelho &&
    camadaDe('concelhos').some(
      (area) => chaveDoConcelho(area) !== concelho && mesmaZona(area.props.n ?? '', zona.nome),
    );
  return temHomonimo ? `${zona.nome}, ${zona.pai}` : zona.nome;
}
