import { useState } from 'react';
import { View } from 'react-native';
import { LandingIcon } from '@/ui/icons/landingIcons';
import { softShadow } from '@/ui/surfaces/softShadow';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Aguada, Sombra } from '../kit/fundos';
import { Fotografia } from './Fotografia';

export function EnvTile({ slug, label }: { slug: string; label: string }) {
  const { name, tokens } = useTheme();
  const [comFoto, setComFoto] = useState(true);

  return (
    <View
      className="h-44 w-72 justify-end overflow-hidden rounded-2xl border border-line"
      style={softShadow(name === 'dark')}
    >
      <Aguada cores={[tokens.primaryTint, tokens.surface, tokens.bronzeTint]} />
      {comFoto ? (
        <>
          <Fotografia path={`/ambientes/${slug}.jpg`} onError={() => setComFoto(false)} />
          <Sombra altura={100} opacidades={[0.35, 0.72]} />
        </>
      ) : (
        <View className="absolute top-4 right-4 opacity-50">
          <LandingIcon name="pin" size={36} color={tokens.primary} />
        </View>
      )}
      <Text className={cn('p-4 font-display text-lg', comFoto && 'text-white')}>{label}</Text>
    </View>
  );
}
