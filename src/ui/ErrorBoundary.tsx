import { Component, type ComponentType, type ReactNode } from 'react';
import { retryAfterCrash } from '@/platform/afterCrash';

export type FallbackProps = { onRetry: () => void };
type Props = { Fallback: ComponentType<FallbackProps>; children: ReactNode };

/** Catches a render that throws and a script that fails to download. React logs the error. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    const { Fallback, children } = this.props;
    if (!this.state.failed) return children;
    return <Fallback onRetry={() => retryAfterCrash(() => this.setState({ failed: false }))} />;
  }
}
