import type { ReactNode } from 'react';
import { Carregando } from './Carregando';
import { ScreenError } from './ScreenError';
import type { AsyncState } from './useAsync';

/**
 * The spinner, then the error with its retry or the content; a missing value counts as an error.
 * A function and not a component, so that `Screen` sees the blocks it returns and lets them enter one by one.
 */
export function whenLoaded<T>(state: AsyncState<T>, content: (data: NonNullable<T>) => ReactNode): ReactNode {
  if (state.loading) return <Carregando className="mt-16" />;
  if (state.error || state.data == null) return <ScreenError onRetry={state.reload} />;
  return content(state.data);
}
