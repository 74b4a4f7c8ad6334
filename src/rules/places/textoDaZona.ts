import { semAcentos } from '@/rules/text/semAcentos';

const PALAVRAS_DE_RUA = (
  'rua r. avenida av av. ava avª travessa tv tv. tr. beco estrada est. calcada rotunda urbanizacao urb. ' +
  'lote numero andar esq esq. dto dto.'
).split(' ');
const SINAL_DE_NUMERO = /^n\.?\s*[ºo°](\s|$)/;
const SEPARADORES = /[,;/]|\se\s/i;

/** The form in which zones are compared, here and in the backend's `zone_norm`. */
export function normalizeZone(text: string): string {
  return semAcentos(text).trim().replace(/\s+/g, ' ');
}

export function mesmaZona(a: string, b: string): boolean {
  return normalizeZone(a) === normalizeZone(b);
}

/** Whether a text looks like a street address, which must never be published as a zone. */
export function pareceMorada(text: string | null | undefined): boolean {
  if (!text) return false;
  if (/\d/.test(text)) return true;
  return text
    .split(SEPARADORES)
    .map(normalizeZone)
    .some((parte) => PALAVRAS_DE_RUA.includes(parte.split(' ')[0] ?? '') || SINAL_DE_NUMERO.test(parte));
}
