/*
 * Loads an order's team and builds the picture strip, the group chat and the management sheet from
 * that one response. The strip and the sheet share the same list without duplicates, so a refetch
 * changes both together.
 */
import { useState } from 'react';

import { useQuery } from '@/corvane/kit/data/use-query';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import type { OrderTabProps } from '@/corvane/production/orders/order-tab';

import { ManageTeamModal } from './manage-team-modal';
import { OrderChat } from './order-chat';
import { selectTeam, teammates } from './order-team';
import { teamPath } from './team-api';
import { TeamStrip } from './team-strip';

/** An order's team and its group chat. */
export function TeamTab({ orderId }: Pick<OrderTabProps, 'orderId'>) {
  const [managing, setManaging] = useState(false);
  const { data, error, refetch } = useQuery(teamPath(orderId), undefined, selectTeam);
  // Data is checked before the error, so the error view appears only while there is nothing to
  // show.
  if (!data) {
    return error === null ? (
      <Loading label="Loading team..." />
    ) : (
      <ErrorView message={error} onRetry={refetch} />
    );
  }

  const team = teammates(data);
  // Also serves as the key of `OrderChat`, so a different group gets a freshly mounted chat and
  // none of the previous one's state.
  const chat = data.group_id ?? null;
  if (!team.length && chat === null) {
    return <Empty label="No team members assigned." icon="people-outline" />;
  }

  return (
    <>
      <TeamStrip name={data.group_name} team={team} onManage={() => setManaging(true)} />
      {chat !== null ? (
        <OrderChat key={chat} id={String(chat)} title={`Chat of order #${orderId}`} />
      ) : (
        <Empty label="No chat for this order yet." icon="chatbubble-outline" />
      )}
      <ManageTeamModal
        visible={managing}
        orderId={orderId}
        team={team}
        onClose={() => setManaging(false)}
      />
    </>
  );
}
