import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { NOITE } from '../appearance/noite';

interface BotaoBrancoProps {
  rotulo: string;
  onPress: () => void;
  disabled?: boolean;
  icone?: ReactNode;
}

/** The main button of a night card. */
export function BotaoBranco({ rotulo, onPress, disabled, icone }: BotaoBrancoProps) {
  return (
    <Pressable
      aria-label={rotulo}
      disabled={disabled}
      onPress={() => onPress()}
      redondo={false}
      className="min-h-12.5 flex-row items-center justify-center gap-2.5 self-stretch overflow-hidden rounded-full px-5 py-2"
    >
      <LinearGradient colors={['#ffffff', '#fff6e8']} style={StyleSheet.absoluteFill} />
      {icone}
      <Text className="shrink text-center font-semibold text-base" style={{ color: NOITE.b }}>
        {rotulo}
      </Text>
    </Pressable>
  );
}
