import { useState } from 'react';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { confirmAlert } from '@/platform/confirmAlert';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { Text } from '@/ui/Text';
import { eAdmin, testarPush } from './api';

/** Signing out and, for admins, a test of the push notifications. */
export function AccountActions() {
  const t = useTranslations();
  const { user, signOut } = useAuth();
  const admin = useAsync(() => eAdmin(user?.id), [user?.id]);

  async function sair() {
    const confirmado = await confirmAlert({
      title: t('nativeAuth.signOutTitle'),
      message: t('nativeAuth.signOutBody'),
      cancel: t('comum.cancelar'),
      confirm: t('nativeAuth.signOut'),
      destructive: true,
    });
    if (confirmado) await signOut();
  }

  return (
    <View className="gap-3">
      {admin.data && <TesteDePush />}
      <Button variant="ghost" tato="medio" label={t('nativeAuth.signOut')} onPress={sair} />
    </View>
  );
}

function TesteDePush() {
  const t = useTranslations('nativeAuth');
  const [busy, run] = useBusy();
  const [resultado, setResultado] = useState<string | null>(null);

  async function testar() {
    const enviados = await testarPush();
    setResultado(enviados ? `web ${enviados.web} · app ${enviados.native}` : '—');
  }

  return (
    <Card>
      <Button variant="secondary" label={t('testPush')} loading={busy} onPress={() => run(testar)} />
      {resultado && (
        <Text aria-live="polite" className="text-center text-muted text-sm">
          {resultado}
        </Text>
      )}
    </Card>
  );
}
