import { type Href, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** A card that is one button, spoken as `rotulo`. */
export function CartaoQueAbre({
  rotulo,
  href,
  children,
}: {
  rotulo: string;
  href: Href;
  children: ReactNode;
}) {
  const router = useRouter();

  return (
    <Card aria-label={rotulo} onPress={() => router.push(href)}>
      {children}
    </Card>
  );
}

/** The line of such a card that says where it leads. */
export function Seguir({ texto }: { texto: string }) {
  const { tokens } = useTheme();

  return (
    <View className="shrink flex-row items-center gap-1">
      <Text className="shrink font-semibold text-primary-ink text-sm">{texto}</Text>
      <Chevron size={14} color={tokens.primaryInk} />
    </View>
  );
}
