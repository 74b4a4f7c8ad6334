import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { MontraProps } from './dados';
import { EditarBloco } from './EditPill';
import { VisorDeFoto } from './VisorDeFoto';

const FOTO = { width: 240, height: 160 };

export function Galeria({ d, onEdit }: MontraProps) {
  const t = useTranslations();
  const [visor, setVisor] = useState({ index: 0, aberto: false });
  const descricao = (index: number) => t('perfil.espacoFoto', { name: d.name, n: index + 1 });

  if (!d.gallery?.length) {
    return d.gallery && onEdit ? <ConviteParaFotos onPress={() => onEdit('galeria')} /> : <PainelSemFotos />;
  }

  return (
    <View className="gap-2">
      <ScrollView
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        className="-mx-5"
        contentContainerClassName="gap-3 px-5"
      >
        {d.gallery.map((uri, index) => (
          <Pressable
            key={uri}
            aria-label={t('a11y.ampliar', { alt: descricao(index) })}
            escala={0.98}
            onPress={() => setVisor({ index, aberto: true })}
            className="overflow-hidden rounded-tile bg-surface-2"
          >
            <Image source={{ uri }} accessibilityLabel="" contentFit="cover" transition={150} style={FOTO} />
          </Pressable>
        ))}
      </ScrollView>
      <EditarBloco bloco="galeria" onEdit={onEdit} style={{ alignSelf: 'flex-end' }} />
      <VisorDeFoto
        visible={visor.aberto}
        uri={d.gallery[visor.index]}
        descricao={descricao(visor.index)}
        onClose={() => setVisor({ ...visor, aberto: false })}
      />
    </View>
  );
}

function PainelSemFotos() {
  const { tokens } = useTheme();

  return (
    <View aria-hidden className="h-40 items-center justify-center overflow-hidden rounded-tile">
      <LinearGradient
        colors={[tokens.primaryTint, tokens.surface, tokens.bronzeTint]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <Icon name="folha" size={40} color={tokens.primary} />
    </View>
  );
}

function ConviteParaFotos({ onPress }: { onPress: () => void }) {
  const t = useTranslations('montra');
  const { tokens } = useTheme();

  return (
    <Pressable
      escala={0.99}
      onPress={onPress}
      className="h-40 items-center justify-center gap-2 rounded-tile border border-line-input border-dashed bg-surface px-6"
    >
      <Icon name="camara" size={28} color={tokens.primary} />
      <Text className="text-center text-muted text-sm">{t('galeriaVazia')}</Text>
    </Pressable>
  );
}
