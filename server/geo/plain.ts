import { normalizeZone } from '@/rules/places/textoDaZona';

const LINKS = ['d', 'da', 'das', 'de', 'do', 'dos', 'of'];
const ARTICLES = ['the', 'les', 'las', 'die'];

/** A name as people compare it: its words in lower case, without accents, marks, foreign articles or the "de" between them. */
export function plain(name: string): string {
  return normalizeZone(name)
    .replaceAll('ª', 'a')
    .split(/[^\p{L}\p{M}\p{N}]+/u)
    .filter((word) => word && !LINKS.includes(word) && !ARTICLES.includes(word))
    .join(' ');
}
