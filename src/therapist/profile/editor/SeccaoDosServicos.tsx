import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual } from '@/marketplace/money/dinheiroDoPerfil';
import { PrazoDoDinheiro } from '@/marketplace/money/LiquidoEPrazo';
import { commissionLabelAt } from '@/rules/money/commission';
import { PRICE_MIN_EUR } from '@/rules/money/prices';
import { opcoesLigadas } from '@/rules/services/menu';
import { Cracha } from '@/ui/badges/Cracha';
import { SectionTitle } from '@/ui/SectionTitle';
import { ServicosEPrecos } from '../services/ServicosEPrecos';
import { SectionSave } from './SectionSave';
import type { Editor } from './useRascunho';

export function SeccaoDosServicos({ editor }: { editor: Editor }) {
  const t = useTranslations('massagistaPerfil.servicos');
  const comissao = commissionLabelAt(useComissaoAtual());
  const { opts } = editor.rascunho.campos;

  return (
    <>
      <SectionTitle
        hint={t('ajudaApp', { min: PRICE_MIN_EUR, comissao })}
        right={<Cracha>{t('opcoes', { n: opcoesLigadas(opts).length })}</Cracha>}
      >
        {t('kicker')}
      </SectionTitle>
      <PrazoDoDinheiro />
      <ServicosEPrecos opts={opts} onMuda={editor.mudarOpcao} />
      <SectionSave editor={editor} seccao="servicos" nome={t('kicker')} />
    </>
  );
}
