import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useLotus } from '@/ui/brand/logos';
import { Chevron } from '@/ui/icons/Chevron';
import { useEntrance } from '@/ui/motion/useEntrance';
import { Pressable } from '@/ui/Pressable';
import { EdgeSurface } from '@/ui/surfaces/EdgeSurface';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useCompacto } from '../kit/Coluna';
import { Sombra } from '../kit/fundos';
import type { Rosto } from './rostos';

/** The orbit's centre. Its content fades in whenever `mostra` changes. */
export function Disco({
  diametro,
  mostra,
  children,
}: {
  diametro: number;
  mostra?: string;
  children: ReactNode;
}) {
  return (
    <EdgeSurface radius={diametro / 2} style={{ width: diametro, height: diametro }} innerStyle={{ flex: 1 }}>
      <Aparece key={mostra}>{children}</Aparece>
    </EdgeSurface>
  );
}

function Aparece({ children }: { children: ReactNode }) {
  const entrance = useEntrance({ rise: 0, duration: 220 });
  return <Animated.View style={[{ flex: 1 }, entrance]}>{children}</Animated.View>;
}

/** Below it, on the narrowest phones, the seal's text is set closer. */
const DISCO_PEQUENO = 150;

type NoDisco = { diametro: number; onPress: () => void };

export function SeloNoDisco({ texto, diametro, onPress }: NoDisco & { texto: string }) {
  const lotus = useLotus();
  const semMovimento = useReducedMotion();
  const largura = Math.round((diametro * 90) / 168);
  const pequeno = diametro < DISCO_PEQUENO;

  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      redondo
      disabled={semMovimento}
      onPress={onPress}
      className={cn('flex-1 items-center justify-center', pequeno ? 'gap-1' : 'gap-3')}
    >
      <View style={{ filter: 'drop-shadow(0px 6px 14px rgba(0,0,0,0.14))' }}>
        <Image
          source={lotus}
          accessibilityLabel=""
          contentFit="contain"
          style={{ width: largura, height: (largura * 50) / 89 }}
        />
      </View>
      <Text
        allowFontScaling={false}
        className={cn(
          'text-center font-semibold text-primary uppercase',
          pequeno ? 'text-3xs' : 'text-2xs leading-4.5 tracking-[2px]',
        )}
        style={{ maxWidth: Math.round(diametro * (pequeno ? 0.8 : 0.67)) }}
      >
        {texto}
      </Text>
    </Pressable>
  );
}

export function RostoNoDisco({
  rosto,
  diametro,
  verPerfil,
  onPress,
}: NoDisco & { rosto: Rosto; verPerfil: string }) {
  const compacto = useCompacto();
  const [inicial = '?'] = rosto.nome.trim();

  return (
    <Pressable
      role="link"
      aria-label={`${rosto.nome}. ${verPerfil}`}
      redondo
      escala={1}
      onPress={onPress}
      className="flex-1 justify-end bg-primary-tint"
    >
      {rosto.foto ? (
        <Image
          source={{ uri: rosto.foto }}
          accessibilityLabel=""
          contentFit="cover"
          enforceEarlyResizing
          transition={150}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <View
          className="absolute inset-0 items-center justify-center"
          style={{ paddingBottom: 0.42 * diametro }}
        >
          <Text className="font-semibold text-[60px] text-primary-ink leading-[64px]">
            {inicial.toUpperCase()}
          </Text>
        </View>
      )}
      <Sombra altura={0.56 * diametro} opacidades={[0.55, 0.8]} />
      <View className="items-center px-6" style={{ paddingBottom: 0.11 * diametro }}>
        <Text
          numberOfLines={2}
          className={cn(
            '-mx-4 text-center font-display text-white',
            compacto ? 'text-base leading-5' : 'text-xl leading-[25px]',
          )}
        >
          {rosto.nome}
        </Text>
        {rosto.zona ? (
          <Text numberOfLines={1} className="mt-0.5 text-white/85 text-xs">
            {rosto.zona}
          </Text>
        ) : null}
        <View className="mt-1.5 flex-row items-center gap-1">
          <Text
            className={cn(
              'font-semibold text-white underline decoration-white/60',
              compacto ? 'text-xs' : 'text-sm',
            )}
          >
            {verPerfil}
          </Text>
          <Chevron size={14} color="#ffffff" />
        </View>
      </View>
    </Pressable>
  );
}
