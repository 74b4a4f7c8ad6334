import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';

interface CabecalhoDoAdminProps {
  titulo: string;
  /** Where things stand, in one line. */
  resumo?: string | null;
  /** What the screen is for. */
  children?: ReactNode;
}

export function CabecalhoDoAdmin({ titulo, resumo, children }: CabecalhoDoAdminProps) {
  return (
    <View className="gap-1.5">
      <Text role="heading" aria-level={2} className="font-display-bold text-2xl">
        {titulo}
      </Text>
      {resumo ? <Text className="font-medium text-sm">{resumo}</Text> : null}
      {children ? <Text className="text-muted text-sm">{children}</Text> : null}
    </View>
  );
}
