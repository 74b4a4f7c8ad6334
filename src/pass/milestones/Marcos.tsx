import { Redirect } from 'expo-router';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SAMPLES } from '@/core/settings';
import { milestoneProgress } from '@/rules/pass/milestones';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { lerPasseAberto } from '../api';
import { lerMassagensDosMarcos } from './api';
import { Escada } from './Escada';
import { EsqueletoDaEscada, EsqueletoDoResumo } from './esqueletos';
import { ProgressoDoMarco } from './ProgressoDoMarco';

/** A therapist's ladder of milestones, shown while their pass is closed. */
export function Marcos() {
  const t = useTranslations('milestones');
  const userId = useAuth().user?.id;
  const feitas = useAsync(() => lerMassagensDosMarcos(userId), [userId]);
  const passeAberto = useAsync(lerPasseAberto);
  const count = feitas.loading ? null : feitas.data;

  // The samples' pass is open, yet they keep this screen so that it can be seen.
  if (passeAberto.data && !SAMPLES) return <Redirect href="/massagista/caminho" />;

  return (
    <Screen aoRefrescar={feitas.refresh} aRefrescar={feitas.refreshing}>
      <TopBar title={t('titulo')} />
      <Text className="text-muted text-sm">{t('subtitulo')}</Text>
      {feitas.error ? (
        <ErroAoContar aoRepetir={feitas.reload} />
      ) : (
        <>
          {count === null ? <EsqueletoDoResumo /> : <Resumo count={count} />}
          {count === null ? <EsqueletoDaEscada /> : <Escada count={count} />}
        </>
      )}
    </Screen>
  );
}

function Resumo({ count }: { count: number }) {
  const t = useTranslations('milestones');
  const { tokens } = useTheme();

  return (
    <Card>
      <Text className="font-display text-2xl">{t('feitas', { count })}</Text>
      <ProgressoDoMarco total={count} />
      {milestoneProgress(count).next?.secret && (
        <View className="flex-row items-center gap-2">
          <Icon name="cadeado" size={14} color={tokens.muted} />
          <Text className="flex-1 text-muted text-xs">{t('secretoDesc')}</Text>
        </View>
      )}
    </Card>
  );
}

function ErroAoContar({ aoRepetir }: { aoRepetir: () => void }) {
  const t = useTranslations();
  const { tokens } = useTheme();

  return (
    <Card>
      <View className="flex-row items-center gap-3">
        <Icon name="aviso" size={22} color={tokens.danger} />
        <Text role="alert" aria-live="polite" className="flex-1 text-sm">
          {t('milestones.erroContar')}
        </Text>
      </View>
      <Pressable
        onPress={aoRepetir}
        className="min-h-11 justify-center self-start rounded-full border border-line-strong px-5"
      >
        <Text className="font-semibold text-sm">{t('comum.tentarDeNovo')}</Text>
      </Pressable>
    </Card>
  );
}
