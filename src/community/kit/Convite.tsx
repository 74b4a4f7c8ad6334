import { type Href, router } from 'expo-router';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The row above a list that invites the reader to add to it. */
export function Convite({ icone, texto, href }: { icone: IconName; texto: string; href: Href }) {
  const { tokens } = useTheme();

  return (
    <Card linha onPress={() => router.push(href)}>
      <Icon name={icone} size={20} color={tokens.primary} />
      <Text className="flex-1 font-semibold text-body">{texto}</Text>
      <Chevron color={tokens.primary} />
    </Card>
  );
}
