import type { ReactNode } from 'react';

import type { Reading } from '@/corvane/kit/data/use-reading';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';

type Props<T> = {
  reading: Reading<T>;
  loading: string;
  /** Said when it can't be read, or when the server has none. */
  failure: string;
  children: (data: NonNullable<T>) => ReactNode;
};

/** What a settings screen has read, or why it isn't there. */
export function ReadingView<T>({ reading, loading, failure, children }: Props<T>) {
  const { data, failed, refreshing, refresh } = reading;
  const missing = failed || data == null;
  if (reading.loading || (missing && refreshing)) return <Loading label={loading} />;
  if (missing) return <ErrorView message={failure} onRetry={refresh} />;
  return children(data);
}
