import type { ComponentProps } from 'react';

import { RetryText } from '@/core/ui/retry-text';

import { loadMore } from './load-more';

type Props = {
  list: Parameters<typeof loadMore>[0] & {
    data: unknown;
    isError: boolean;
    isFetchNextPageError: boolean;
  };
} & Pick<ComponentProps<typeof RetryText>, 'text'>;

/** Says beside a list that its next page, or a newer state of it, couldn't be read. */
export function NotRead({ list, text }: Props) {
  if (!list.isError || !list.data) return null;
  const retry = async () => {
    await (list.isFetchNextPageError ? loadMore(list) : list.refetch({ cancelRefetch: false }));
  };
  return <RetryText inLine text={text} onRetry={retry} />;
}
