import { useTranslations } from '@/core/i18n/useTranslations';
import { commissionLabelAt } from '@/rules/money/commission';
import { FOTOS_NA_GALERIA_PREMIO } from '@/rules/pass/ferramentas';
import type { Premio } from '@/rules/pass/premios';

/** Gives nothing for a reward that only a newer server knows. */
export type PremioLabel = (premio: Premio) => string | undefined;

/** Where the rewards that have an id are named. */
const NOMES = {
  ferramenta: 'passe.premio.ferramenta',
  perfil: 'passe.premio.perfil',
  moldura: 'comunidade.molduras',
  pele: 'comunidade.peles',
};

export function usePremioLabel(): PremioLabel {
  const t = useTranslations('passe.premio');
  const comunidade = useTranslations('comunidade');
  const raiz = useTranslations();

  return (premio) => {
    if ('id' in premio && !raiz.has(`${NOMES[premio.tipo]}.${premio.id}`)) return undefined;
    switch (premio.tipo) {
      case 'ferramenta':
        return t(`ferramenta.${premio.id}`);
      case 'perfil':
        return t(`perfil.${premio.id}`, { n: FOTOS_NA_GALERIA_PREMIO });
      case 'moldura':
        return t('moldura', { nome: comunidade(`molduras.${premio.id}`) });
      case 'pele':
        return t('pele', { nome: comunidade(`peles.${premio.id}`) });
      case 'vale':
        return t('vale', { eur: premio.centimos / 100 });
      case 'sessaoZero':
        return t('sessaoZero');
      case 'comissao':
        return t('comissao', { pct: commissionLabelAt(premio.bps) });
      default:
        return undefined;
    }
  };
}

/** A level's rewards in one line. */
export function linhaDosPremios(premios: readonly Premio[], labelDe: PremioLabel): string {
  return premios.map(labelDe).filter(Boolean).join(' + ');
}
