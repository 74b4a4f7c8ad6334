import { motivoLegivel, type OpcoesDosContactos } from '@/rules/contacts/detetarContactos';
import { findContacts } from '../kit/findContacts';
import { refuse } from '../kit/route';

export function refuseContacts(text: string, options?: OpcoesDosContactos) {
  const found = findContacts(text, options);
  if (!found.limpo) refuse(`comunidade.${motivoLegivel(found)}`, 422, { achados: found.achados });
}

const OFFER = /\d ?(?:€|eur(?:os?)?\b)|€ ?\d/i;
const REQUEST =
  /\bquanto (?:é que )?(?:custa|cobra|leva)[sm]?\b(?! tempo)|\bqual (?:é )?o (?:teu |seu |vosso )?pre[çc]o|\bhow much (?:is|for|do you charge)\b/i;

/** Rates are on each therapist's page: in a room they would be bid down in public. */
export function refusePrices(text: string) {
  if (OFFER.test(text)) refuse('comunidade.preco.ofertaNaSala', 422, { achados: ['oferta-de-preco'] });
  if (REQUEST.test(text)) refuse('comunidade.preco.pedidoNaSala', 422, { achados: ['pedido-de-preco'] });
}
