import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from '@/core/i18n/useTranslations';
import { TopBar } from '@/ui/screen/TopBar';
import { AmbientGlow } from '@/ui/surfaces/AmbientGlow';
import { ListaDeConversas } from './ListaDeConversas';

export function MensagensInbox() {
  const t = useTranslations('tabs');
  const insets = useSafeAreaInsets();

  return (
    <View className="flex-1 bg-canvas" style={{ paddingTop: insets.top }}>
      <AmbientGlow />
      <TopBar title={t('mensagens')} />
      <ListaDeConversas />
    </View>
  );
}
