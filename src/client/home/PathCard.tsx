import { router } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useWithArrow } from '@/ui/useWithArrow';

const CAMINHOS = {
  marcacao: { icone: 'calendario', cor: 'primary', destino: '/cliente/procurar' },
  relampago: { icone: 'relampago', cor: 'gold', destino: '/cliente/relampago' },
} as const;

/** One of the two ways to book. */
export function PathCard({ caminho }: { caminho: keyof typeof CAMINHOS }) {
  const t = useTranslations(`clienteHome.caminhos.${caminho}`);
  const withArrow = useWithArrow();
  const { tokens } = useTheme();
  const { icone, cor, destino } = CAMINHOS[caminho];
  const tinta = tokens[`${cor}Ink`];

  return (
    <Pressable
      aria-label={`${t('title')}. ${t('body')}`}
      escala={0.99}
      className="rounded-2xl"
      onPress={() => router.push(destino)}
    >
      <Card linha="estica" espaco="nenhum" respiro="nenhum">
        <View className="w-1.25" style={{ backgroundColor: tokens[cor] }} />
        <View className="flex-1 flex-row gap-3.5 p-4">
          <View
            className="size-12 items-center justify-center rounded-tile"
            style={{ backgroundColor: tokens[`${cor}Tint`] }}
          >
            <Icon name={icone} size={24} color={tinta} />
          </View>
          <View className="flex-1 gap-1">
            <Text className="font-display text-lead">{t('title')}</Text>
            <Text className="text-muted text-sm">{t('body')}</Text>
            <Text className="mt-1 font-semibold text-sm" style={{ color: tinta }}>
              {withArrow(t('cta'))}
            </Text>
          </View>
        </View>
      </Card>
    </Pressable>
  );
}
