import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Text } from '@/ui/Text';
import { CAMADA } from '../camadas';
import { FolhaDeAviso } from '../FolhaDeAviso';
import { autostartNudged, isAggressiveOem, markAutostartNudged, openAutostartSettings } from './permissoes';

/** Once per device, sends signed-in users to the setting that keeps booking notifications arriving. */
export function AutostartNudge() {
  const { session } = useAuth();
  return session && isAggressiveOem() ? <Nudge /> : null;
}

function Nudge() {
  const t = useTranslations('autostart');
  const [visible, setVisible] = useState(false);

  useEffect(() => {
    void autostartNudged().then((answered) => setVisible(!answered));
  }, []);

  async function dismiss() {
    await markAutostartNudged();
    setVisible(false);
  }

  if (!visible) return null;

  return (
    <FolhaDeAviso icone="sino" titulo={t('titulo')} camada={CAMADA.arranque} veu={0.45}>
      <Text className="text-muted text-sm leading-relaxed">{t('corpo')}</Text>
      <View className="gap-2">
        <Button label={t('abrir')} onPress={() => dismiss().then(openAutostartSettings)} />
        <Button label={t('depois')} variant="ghost" onPress={dismiss} />
      </View>
    </FolhaDeAviso>
  );
}
