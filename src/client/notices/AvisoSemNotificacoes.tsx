import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { recover } from '@/core/failures';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ensurePushPermission, registerPushToken } from '@/core/notifications/push';
import { openSettings } from '@/platform/linking';
import { getNotificationPermission } from '@/platform/notifications';
import type { Permission } from '@/platform/permission';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { useBusy } from '@/ui/data/useBusy';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Shown while the phone does not allow the app's notifications. */
export function AvisoSemNotificacoes({ papel }: { papel?: 'cliente' | 'massagista' }) {
  const t = useTranslations(papel === 'cliente' ? 'clienteHome' : 'massagistaHome');
  const { tokens } = useTheme();
  const [emFalta, setEmFalta] = useState<Permission | null>(null);
  const [busy, run] = useBusy();
  // Coming back from the system settings brings the app to the foreground, without any change of focus.
  const ativo = useEcraAtivo();

  useEffect(() => {
    if (!ativo) return;
    let atual = true;
    getNotificationPermission().then(
      (permissao) => {
        // A browser has no switch to turn on.
        const resolvida = permissao.granted || permissao.status === 'unavailable';
        if (atual) setEmFalta(resolvida ? null : permissao);
      },
      () => {},
    );
    return () => {
      atual = false;
    };
  }, [ativo]);

  if (!emFalta) return null;
  const podePedir = emFalta.canAskAgain !== false;

  async function ligar() {
    if (!podePedir || !(await ensurePushPermission(true))) return openSettings();
    // Whatever comes of the registration, which each return to the app repeats.
    setEmFalta(null);
    await registerPushToken(false);
  }

  return (
    <View className="flex-row gap-3 rounded-2xl border border-bronze/35 bg-bronze-tint p-4">
      <Icon name="sino" size={22} color={tokens.bronze} />
      <View className="flex-1 gap-1">
        <Text className="font-semibold text-body">{t('semAvisosTitulo')}</Text>
        <Text className="text-muted text-sm">{t('semAvisosCorpo')}</Text>
        <Pressable
          tato="medio"
          redondo={false}
          disabled={busy}
          onPress={() => run(ligar).catch(recover('push'))}
          className={cn(
            'mt-2 min-h-11 justify-center self-start rounded-full border border-bronze px-5',
            busy && 'opacity-50',
          )}
        >
          <Text className="font-semibold text-bronze-ink text-sm">{t('semAvisosCta')}</Text>
        </Pressable>
      </View>
    </View>
  );
}
