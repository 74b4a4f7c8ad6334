import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { recover } from '@/core/failures';
import { useTranslations } from '@/core/i18n/useTranslations';
import { registerPushToken } from '@/core/notifications/push';
import { SystemBars } from '@/platform/display/SystemBars';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { useBusy } from '@/ui/data/useBusy';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { HoldingDialog } from '@/ui/sheet/HoldingDialog';
import { AmbientGlow } from '@/ui/surfaces/AmbientGlow';
import { Hairline } from '@/ui/surfaces/Hairline';
import { Text } from '@/ui/Text';
import { FixedTheme, useTheme } from '@/ui/theme/ThemeProvider';
import { CAMADA, COR_DE_ABERTURA } from '../camadas';
import { Logo } from '../Logo';
import { askLocation, askNotifications, markPermsOnboarded, permsOnboarded } from './permissoes';

/** The welcome of the first start on a device, for visitors too: notifications and location in one tap. */
export function PermissionsOnboarding() {
  const t = useTranslations('perms');
  const insets = useSafeAreaInsets();
  const [visible, setVisible] = useState(false);
  const [busy, run] = useBusy();
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);

  useEffect(() => {
    void permsOnboarded().then((answered) => setVisible(!answered));
  }, []);

  async function finish() {
    await markPermsOnboarded();
    setVisible(false);
  }

  async function enable() {
    if (await askNotifications()) registerPushToken(true).catch(recover('push'));
    await askLocation();
    await finish();
  }

  if (!visible) return null;

  return (
    <FixedTheme name="light">
      <HoldingDialog
        label={t('titulo')}
        level={CAMADA.primeiraVez}
        className="absolute inset-0"
        style={{
          backgroundColor: COR_DE_ABERTURA,
          paddingTop: insets.top,
          paddingBottom: insets.bottom,
        }}
      >
        <SystemBars style="dark" />
        <AmbientGlow />
        <View className="flex-1 justify-center">
          {/* What does not fit scrolls, and leaves the buttons in sight. */}
          <ScrollView
            style={{ flexGrow: 0 }}
            contentContainerClassName="w-full max-w-120 gap-6 self-center p-6"
            onLayout={(event) => setRoom(event.nativeEvent.layout.height)}
            onContentSizeChange={(_width, height) => setLength(height)}
          >
            <Logo width={150} />
            <View className="gap-2">
              <Text role="heading" className="text-center font-display-bold text-2xl">
                {t('titulo')}
              </Text>
              <Text className="text-center text-base text-muted">{t('intro')}</Text>
            </View>
            <View className="gap-3">
              <PermRow icon="sino" title={t('notifTitulo')} description={t('notifDesc')} />
              <PermRow icon="pin" title={t('locTitulo')} description={t('locDesc')} />
            </View>
            <Text className="text-center text-muted text-xs">{t('nota')}</Text>
          </ScrollView>
          {length > room + 1 && <Hairline />}
          <View className="w-full max-w-120 gap-2 self-center px-6 pt-2 pb-6">
            <Button label={t('ativar')} loading={busy} onPress={() => run(enable)} />
            <Button label={t('agoraNao')} variant="ghost" disabled={busy} onPress={finish} />
          </View>
        </View>
      </HoldingDialog>
    </FixedTheme>
  );
}

function PermRow({ icon, title, description }: { icon: IconName; title: string; description: string }) {
  const { tokens } = useTheme();

  return (
    <Caixa linha>
      <View className="size-11 items-center justify-center rounded-xl bg-primary-tint">
        <Icon name={icon} size={22} color={tokens.primaryInk} />
      </View>
      <View className="flex-1 gap-0.5">
        <Text className="font-semibold text-base">{title}</Text>
        <Text className="text-muted text-sm">{description}</Text>
      </View>
    </Caixa>
  );
}
