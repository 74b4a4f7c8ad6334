import { router } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SAMPLES } from '@/core/settings';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { Text } from '@/ui/Text';
import { faltaEntrarNaBeta } from './api';

/** Invites whoever is not yet in the closed test. Place it only while `BETA_ABERTA`. */
export function CartaoBeta() {
  const t = useTranslations('beta');
  const userId = useAuth().user?.id;
  const convite = useAsync(async () => !!userId && !SAMPLES && faltaEntrarNaBeta(), [userId]);
  if (!convite.data || convite.error) return null;

  return (
    <Card>
      <Text className="font-bold text-bronze-ink text-xs uppercase tracking-wider">{t('emBeta')}</Text>
      <Text className="font-display text-lg">{t('titulo')}</Text>
      <Text className="text-muted text-sm">{t('contadorAjuda')}</Text>
      <Button calmo label={t('botao')} onPress={() => router.push('/beta')} />
    </Card>
  );
}
