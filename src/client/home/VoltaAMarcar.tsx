import { router } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { primeiroNome } from '@/rules/text/nomes';
import { Avatar } from '@/ui/Avatar';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import type { MassagistaRecente } from './painel';

export function VoltaAMarcar({ recentes }: { recentes: MassagistaRecente[] }) {
  const t = useTranslations('clienteHome');

  return (
    <View className="gap-3">
      <SectionTitle variant="overline">{t('voltaAMarcar')}</SectionTitle>
      <ScrollView
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        className="-mx-5"
        contentContainerClassName="gap-2 px-4"
      >
        {recentes.map(({ id, nome, avatar }) => (
          <Pressable
            key={id}
            aria-label={nome ?? ''}
            semBrilho
            className="min-w-17 max-w-32 items-center gap-1.5"
            onPress={() => router.push(`/cliente/massagista/${id}`)}
          >
            <Avatar url={avatarUrl(avatar)} name={nome} size={56} />
            <Text numberOfLines={1} className="max-w-full text-center font-medium text-xs">
              {primeiroNome(nome)}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}
