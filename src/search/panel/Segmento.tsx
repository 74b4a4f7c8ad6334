import { Image, type ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, type PressableProps } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ChevronAbaixo } from '../overlays/ChevronAbaixo';

const SOBRE_A_BANDEIRA = {
  color: '#ffffff',
  textShadowColor: 'rgba(0,0,0,0.55)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

export function Calha({
  rotulo,
  largura,
  children,
}: {
  rotulo: string;
  largura: number;
  children: ReactNode;
}) {
  const escuro = useTheme().name === 'dark';
  return (
    <View
      role="radiogroup"
      aria-label={rotulo}
      className={cn('flex-row rounded-full border border-line p-0.5', escuro ? 'bg-surface' : 'bg-surface-3')}
      style={{ flex: largura }}
    >
      {children}
    </View>
  );
}

interface SegmentoProps extends Pick<PressableProps, 'ref' | 'onPress' | 'accessibilityHint'> {
  texto: string;
  escolhido: boolean;
  abreLista?: boolean;
  /** Fills the segment while it is the chosen one. */
  bandeira?: ImageProps['source'];
}

export function Segmento({ texto, escolhido, abreLista, bandeira, ...toque }: SegmentoProps) {
  const { name, tokens } = useTheme();
  const comBandeira = escolhido && bandeira !== undefined;
  const tinta = escolhido ? tokens.ink : tokens.muted;

  return (
    <Pressable
      {...toque}
      role="radio"
      aria-checked={escolhido}
      hitSlop={{ top: 3, bottom: 3 }}
      semBrilho
      className={cn(
        'h-9.5 flex-auto flex-row items-center justify-center gap-0.5 rounded-full px-1.5',
        escolhido && (name === 'dark' ? 'border border-line bg-surface-2 shadow-sm' : 'bg-surface shadow-sm'),
      )}
    >
      {comBandeira && (
        <View className="absolute inset-0 overflow-hidden rounded-full">
          <Image source={bandeira} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
          <View className="flex-1 bg-black/28" />
        </View>
      )}
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.15}
        className="shrink font-semibold text-xs"
        style={comBandeira ? SOBRE_A_BANDEIRA : { color: tinta }}
      >
        {texto}
      </Text>
      {abreLista && <ChevronAbaixo size={14} color={comBandeira ? SOBRE_A_BANDEIRA.color : tinta} />}
    </Pressable>
  );
}
