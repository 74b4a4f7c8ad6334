import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';

/** The spinner. Screen readers skip it unless it has an `aria-label`. */
export function Carregando(props: ComponentProps<typeof ActivityIndicator>) {
  const { tokens } = useTheme();
  return (
    <ActivityIndicator
      testID="carregando"
      aria-hidden={!props['aria-label']}
      color={tokens.primary}
      {...props}
    />
  );
}
