/*
 * Loads a contact's merged activity and shows it as a timeline, with the load error worded for the
 * user.
 */
import { errorMessage } from '@/core/api/errors';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { RowList } from '@/corvane/kit/ui/row-list';

import { loadActivity } from './activity-api';
import type { ContactTabProps } from './tab-props';
import { TimelineItem } from './timeline-item';

/** The activity timeline of a contact, newest first. */
export function ActivityTab({ contact, contactId }: ContactTabProps) {
  const { phone } = contact;
  // The phone is part of the key because it decides whether texts are loaded, and for which
  // number.
  const activity = useFetched(
    ['contact activity', contactId, phone ?? ''],
    () => loadActivity(contactId, phone),
    (failure) => errorMessage(failure, 'Failed to load'),
  );
  // The rows are compared with this entry by identity to mark the end of the timeline. It is
  // undefined while there is no data or the list is empty.
  const last = activity.data?.at(-1);
  return (
    <RowList
      list={rowsOfQuery(activity)}
      loading="Loading activity…"
      empty="No activity yet."
      emptyIcon="time-outline"
      renderRow={(entry) => <TimelineItem item={entry} last={entry === last} />}
    />
  );
}
