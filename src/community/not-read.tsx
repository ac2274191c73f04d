import { RetryText } from '@/core/ui/retry-text';
import { RetryMessage } from '@/core/ui/states';

import { loadMore } from './load-more';

type Props = {
  list: Parameters<typeof loadMore>[0] & {
    data: unknown;
    isError: boolean;
    isFetchNextPageError: boolean;
  };
  text: string;
  retry?: string;
};

/**
 * An error message with a retry button, for a list whose first or next page failed to load. It
 * takes the place of the list or, if some rows have loaded, goes above them.
 */
export function NotRead({ list, text, retry = 'Reintentar' }: Props) {
  const readOn = () =>
    list.isFetchNextPageError ? loadMore(list) : list.refetch({ cancelRefetch: false });
  if (!list.isError) return null;
  return list.data ? (
    <RetryText inLine text={`${text} ${retry}`} onRetry={readOn} />
  ) : (
    <RetryMessage texto={text} button={retry} onRetry={readOn} />
  );
}
