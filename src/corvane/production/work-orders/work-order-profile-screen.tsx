import { shareText } from '@/core/device/share';
import { useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { WorkOrderProfile } from './work-order-profile';
import { selectWorkOrder, workOrderKey } from './work-order-texts';
import { workOrderPath } from './work-orders-api';

const TITLE = 'Work Order';
const MISSING = 'Work order not found';

/** The screen of one work order. The route's `id` is the work order's token or its id. */
export function WorkOrderProfileScreen() {
  const { id } = useRouteTexts();
  if (!id) return <NotFound title={TITLE} message={MISSING} fallbackHref="/work-orders" />;
  return <WorkOrderOf key={id} name={id} />;
}

function WorkOrderOf({ name }: { name: string }) {
  const query = useQuery(workOrderPath(name), undefined, selectWorkOrder);
  const share = () => {
    const order = query.data;
    if (!order) return;
    const text = `Work Order #${order.id} — ref ${workOrderKey(order)}`;
    // Dismissing the share sheet isn't an error.
    shareText(text, undefined, 'en').catch(() => {});
  };
  return (
    <Screen>
      <ScreenHeader
        title={TITLE}
        fallbackHref="/work-orders"
        right={
          <IconButton atEdge icon="share" label="Share" disabled={!query.data} onPress={share} />
        }
      />
      <RecordView query={query} loading="Loading work order…" missing={MISSING}>
        {(order) => <WorkOrderProfile order={order} />}
      </RecordView>
    </Screen>
  );
}
