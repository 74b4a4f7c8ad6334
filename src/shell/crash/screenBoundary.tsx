import type { ReactNode } from 'react';
import { ScreenError } from '@/ui/data/ScreenError';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { StillWhileHidden } from '../layouts/StillWhileHidden';
import { ErrorBoundary, type FallbackProps } from './ErrorBoundary';

function FailedScreen({ onRetry }: FallbackProps) {
  return (
    <Screen cabecalho={<TopBar title="" />}>
      <ScreenError onRetry={onRetry} />
    </Screen>
  );
}

/** Every navigator's `screenLayout`: a screen fails alone, so going back and the bottom bar still work. */
export function screenBoundary({ children }: { children: ReactNode }) {
  return (
    <StillWhileHidden>
      <ErrorBoundary Fallback={FailedScreen}>{children}</ErrorBoundary>
    </StillWhileHidden>
  );
}
