import { useQuery } from '@tanstack/react-query';

import { errorMessage } from '@/core/api/errors';
import { RowList } from '@/corvane/kit/ui/row-list';

import { loadActivity } from './activity-api';
import type { ContactTabProps } from './tab-props';
import { TimelineItem } from './timeline-item';

/** Everything that happened around a contact, the latest first. */
export function ActivityTab({
  contact,
  contactId,
}: Pick<ContactTabProps, 'contact' | 'contactId'>) {
  const { phone } = contact;
  const { data, error, isLoading, isFetching, refetch } = useQuery({
    queryKey: ['contact activity', contactId, phone],
    queryFn: () => loadActivity(contactId, phone),
    staleTime: 0,
    gcTime: 0,
  });
  const entries = data ?? [];
  return (
    <RowList
      list={{
        items: entries,
        loading: isLoading,
        refreshing: isFetching && !isLoading,
        error: error && errorMessage(error, 'Failed to load'),
        refresh: () => void refetch(),
      }}
      loading="Loading activity…"
      empty="No activity yet."
      emptyIcon="time-outline"
      renderRow={(entry) => <TimelineItem item={entry} last={entry === entries.at(-1)} />}
    />
  );
}
