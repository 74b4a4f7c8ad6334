import { RefreshControl } from '@/platform/display/RefreshControl';
import { useTheme } from '../theme/ThemeProvider';

/** The `refreshControl` of a scroll view or list. Takes the result of `useAsync` as it is. */
export function useRefrescar(source?: { refresh: () => unknown; refreshing: boolean } | null) {
  const { tokens } = useTheme();
  if (!source) return undefined;

  return (
    <RefreshControl
      refreshing={source.refreshing}
      onRefresh={() => void source.refresh()}
      tintColor={tokens.primary}
      colors={[tokens.primary]}
      progressBackgroundColor={tokens.surface}
    />
  );
}
