import { Image } from 'expo-image';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { imagemDoCartao } from '@/marketplace/links';
import { useAsync } from '@/ui/data/useAsync';
import { Reveal } from '@/ui/motion/Reveal';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna } from '../kit/Coluna';
import { Aura } from '../kit/fundos';
import { H2, Kicker } from '../kit/titulos';
import { lerPerfilDeExemplo } from './api';
import { PERFIL_INICIAL } from './samples';

/** What somebody sees on receiving a therapist's link. */
export function PartilhaHome() {
  const t = useTranslations('home.partilha');
  const { tokens } = useTheme();
  const { data: perfil } = useAsync(lerPerfilDeExemplo);
  const slug = perfil?.slug || PERFIL_INICIAL?.slug;
  if (!slug) return null;

  return (
    <Coluna>
      <Reveal>
        <View className="gap-7 overflow-hidden rounded-sheet border border-line bg-surface px-7 py-8">
          <Aura cor={tokens.bronzeTint} diametro={320} className="-top-28 -right-24" />
          <View>
            <Kicker className="text-muted tracking-[1.8px]">{t('kicker')}</Kicker>
            <H2 className="mt-2 text-2xl">{t('titulo')}</H2>
            <Text className="mt-3 text-body text-muted leading-6">{t('lead')}</Text>
            <Text className="mt-4 text-muted text-sm leading-5.5">{t('nota')}</Text>
          </View>
          <View className="gap-2">
            <Image
              source={{ uri: imagemDoCartao(slug) }}
              accessibilityLabel={t('lead')}
              contentFit="cover"
              transition={220}
              style={{ width: '100%', aspectRatio: 40 / 21, borderRadius: 16 }}
            />
            <Kicker center className="text-3xs text-muted tracking-[1.4px]">
              {t('exemplo')}
            </Kicker>
          </View>
        </View>
      </Reveal>
    </Coluna>
  );
}
