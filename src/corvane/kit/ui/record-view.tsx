import { Fragment, type ReactNode } from 'react';

import { isRecord } from '@/core/api/answers';
import type { Query } from '@/corvane/kit/data/use-query';

import { RetryLine } from './retry-line';
import { ErrorView, Loading } from './state-views';

type Props<T> = {
  query: Query<T>;
  /** The text below the loading indicator, such as "Loading contact…". */
  loading?: string;
  /** The message if the record doesn't exist, such as "Contact not found". */
  missing?: string;
  children: (record: NonNullable<T>) => ReactNode;
};

/**
 * Shows a `useQuery` record, or why it isn't there. The children remount for each record, so that
 * no form carries one record's fields into another; a refetch doesn't remount them.
 */
export function RecordView<T>({ query, loading, missing = 'Not found', children }: Props<T>) {
  const { data, subject, waiting, error, notFound, refreshing, refetch } = query;
  const retry = () => refetch();

  if (waiting) return <Loading label={loading} />;
  if (notFound || data === null || isEmptyRecord(data)) {
    return <ErrorView message={(!notFound && error) || missing} onRetry={retry} />;
  }
  return (
    <>
      {error !== null && !refreshing && <RetryLine message={error} onRetry={retry} />}
      <Fragment key={subject}>{children(data!)}</Fragment>
    </>
  );
}

const isEmptyRecord = (data: unknown) => isRecord(data) && Object.keys(data).length === 0;
