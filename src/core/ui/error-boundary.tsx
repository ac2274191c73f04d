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

/** Draws something else in place of children that throw. Nothing around it notices. */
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

/** The view shown for a crashed screen or sheet. Defaults to that of the members' half. */
export const FailureViewContext = createContext<ComponentType<FailureViewProps>>(FailureView);

/** Around each screen, tab and sheet: when it breaks it says so, and can be tried again. */
export function Guarded({ onClose, children }: PropsWithChildren<{ onClose?: () => void }>) {
  const View = use(FailureViewContext);
  return (
    <ErrorBoundary instead={(retry) => <View onRetry={retry} onClose={onClose} />}>
      {children}
    </ErrorBoundary>
  );
}

type DispensableProps = PropsWithChildren<{ provider: ComponentType<PropsWithChildren> }>;

/** A provider that the screens can do without: when it breaks, they go on without it. */
export function Dispensable({ provider: Provider, children }: DispensableProps) {
  return (
    <ErrorBoundary instead={children}>
      <Provider>{children}</Provider>
    </ErrorBoundary>
  );
}
