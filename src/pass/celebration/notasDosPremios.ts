/*
 * Turns a level's rewards into the sentences shown with them. A reward that needs no explanation
 * returns an empty array, which flatMap drops, so the result can be shorter than the input but
 * keeps its order.
 */
import type { Translator } from '@/core/i18n/translator';
import { commissionLabelAt } from '@/rules/money/commission';
import { MARCACOES_PARA_COMISSAO } from '@/rules/pass/comissao';
import { FOTOS_NA_GALERIA_PREMIO } from '@/rules/pass/ferramentas';
import type { Premio } from '@/rules/pass/premios';

/** How to use the rewards that need explaining, in their order. */
export function notasDosPremios(
  t: Translator<'passe.popup'>,
  nivel: number,
  premios: readonly Premio[],
): string[] {
  return premios.flatMap((premio) => {
    switch (premio.tipo) {
      case 'comissao':
        return t('comissao', {
          pct: commissionLabelAt(premio.bps),
          n: nivel,
          m: MARCACOES_PARA_COMISSAO[premio.bps] ?? 0,
        });
      case 'sessaoZero':
        return t('sessaoZero');
      case 'perfil':
        // The reward's id doubles as the message key, so a new id in this group needs a text of
        // its own.
        return t(premio.id, { n: FOTOS_NA_GALERIA_PREMIO });
      default:
        return [];
    }
  });
}
