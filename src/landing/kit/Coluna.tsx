import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { cn } from '@/ui/theme/classes';

const WIDE_FROM = 640;

export function useCompacto(): boolean {
  return useWindowDimensions().width < WIDE_FROM;
}

/** The page's side margins. In a large window it stays narrow enough to read. */
export function Coluna({ className, ...rest }: ComponentProps<typeof View>) {
  return <View {...rest} className={cn('w-full max-w-4xl self-center px-6', className)} />;
}
