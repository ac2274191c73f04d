import {
  Component,
  createContext,
  use,
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
} from 'react';

import { forgetAnswers } from '@/core/query/query-client';

import { FailureView, type FailureViewProps } from './failure-view';

type BoundaryProps = PropsWithChildren<{
  instead: ReactNode | ((retry: () => Promise<void>) => ReactNode);
}>;

/** Renders a fallback if its children throw. The views around it aren't affected. */
export class ErrorBoundary extends Component<BoundaryProps> {
  static getDerivedStateFromError = () => ({ broken: true });

  state = { broken: false };

  private retry = async () => {
    await forgetAnswers();
    this.setState({ broken: false });
  };

  render() {
    const { instead, children } = this.props;
    if (!this.state.broken) return children;
    return typeof instead === 'function' ? instead(this.retry) : instead;
  }
}

/**
 * The view shown for a crashed screen or sheet. By default, the one of the community and the
 * workshop.
 */
export const FailureViewContext = createContext<ComponentType<FailureViewProps>>(FailureView);

/** The error boundary of each screen, tab and sheet. Its fallback offers a retry. */
export function Guarded({ onClose, children }: PropsWithChildren<{ onClose?: () => void }>) {
  const View = use(FailureViewContext);
  return (
    <ErrorBoundary instead={(retry) => <View onRetry={retry} onClose={onClose} />}>
      {children}
    </ErrorBoundary>
  );
}

type DispensableProps = PropsWithChildren<{ provider: ComponentType<PropsWithChildren> }>;

/**
 * Wraps its children in an optional provider. If the provider crashes, they are rendered without
 * it.
 */
export function Dispensable({ provider: Provider, children }: DispensableProps) {
  return (
    <ErrorBoundary instead={children}>
      <Provider>{children}</Provider>
    </ErrorBoundary>
  );
}
