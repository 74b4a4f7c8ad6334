import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SectionTitle } from '@/ui/SectionTitle';

export function Section({
  title,
  action,
  children,
}: {
  title: string;
  action?: ReactNode;
  children: ReactNode;
}) {
  return (
    <View className="gap-3">
      <SectionTitle right={action}>{title}</SectionTitle>
      {children}
    </View>
  );
}
