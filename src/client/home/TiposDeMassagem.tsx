import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { router } from 'expo-router';
import { ScrollView, StyleSheet } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { SITE } from '@/marketplace/links';
import { SERVICE_TYPES, serviceImage } from '@/rules/services/catalogue';
import { serviceLabel } from '@/rules/services/textos';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TOKENS } from '@/ui/theme/tokens';

const SOMBRA = { position: 'absolute', start: 0, end: 0, bottom: 0, height: 52 } as const;

export function TiposDeMassagem() {
  const { locale } = useLocaleControl();

  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      className="-mx-5"
      contentContainerClassName="gap-3 px-5"
    >
      {SERVICE_TYPES.map(({ slug }) => (
        <Pressable
          key={slug}
          className="min-h-23 min-w-34 justify-end overflow-hidden rounded-2xl px-3 py-2"
          style={{ backgroundColor: TOKENS.light.primary }}
          onPress={() => router.push(`/cliente/procurar?servico=${slug}`)}
        >
          <Image
            source={{ uri: SITE + serviceImage(slug) }}
            accessibilityLabel=""
            contentFit="cover"
            transition={150}
            style={StyleSheet.absoluteFill}
          />
          <LinearGradient colors={['#00000000', '#000000c7']} style={SOMBRA} />
          <Text className="font-semibold text-caption text-white">{serviceLabel(slug, locale)}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}
