import { motivoLegivel, type OpcoesDosContactos } from '@/rules/contacts/detetarContactos';
import { findContacts } from '../kit/findContacts';
import { refuse } from '../kit/route';
import { priceTalk } from './priceTalk';

export function refuseContacts(text: string, options?: OpcoesDosContactos) {
  const found = findContacts(text, options);
  if (!found.limpo) refuse(`comunidade.${motivoLegivel(found)}`, 422, { achados: found.achados });
}

/** Rates are on each therapist's page: in a room they would be bid down in public. */
export function refusePrices(text: string) {
  const talk = priceTalk(text);
  if (talk) refuse(`comunidade.preco.${talk}NaSala`, 422, { achados: [`${talk}-de-preco`] });
}
