import { useTranslations } from '@/core/i18n/useTranslations';
import { BareScreen } from '@/ui/screen/BareScreen';
import { TopBar } from '@/ui/screen/TopBar';
import { ListaDeConversas } from './ListaDeConversas';

export function MensagensInbox() {
  const t = useTranslations('tabs');

  return (
    <BareScreen wide>
      <TopBar title={t('mensagens')} />
      <ListaDeConversas />
    </BareScreen>
  );
}
