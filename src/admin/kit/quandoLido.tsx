import type { ReactNode } from 'react';
import { ScreenError } from '@/ui/data/ScreenError';
import type { AsyncState } from '@/ui/data/useAsync';
import { Text } from '@/ui/Text';

/** The failure, the loading line or the content. No hooks in `conteudo`. */
export function quandoLido<T>(
  { data, loading, error, reload }: Pick<AsyncState<T>, 'data' | 'loading' | 'error' | 'reload'>,
  conteudo: (data: T) => ReactNode,
) {
  if (error) return <ScreenError onRetry={reload} />;
  if (loading || data === null) return <Text className="text-muted text-sm">A carregar…</Text>;
  return conteudo(data);
}
