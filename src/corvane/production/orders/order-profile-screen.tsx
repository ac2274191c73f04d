/*
 * Shows an order under a header with a row of tabs. The route supplies the order's id and the tab
 * to start on. A single query loads the order with its files, and the active entry of ORDER_TABS
 * decides which component receives them.
 */
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { orderPath, selectOrder } from './order-api';
import { ORDER_TABS } from './order-tabs';
import { OrderStatusPill } from './status/order-status-pill';

export function OrderProfileScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Order Details" message="Order not found" fallbackHref="/" />;
  // The key gives each order a fresh profile, so the chosen tab isn't carried over to the next
  // one.
  return <OrderProfile key={id} id={id} />;
}

function OrderProfile({ id }: { id: number }) {
  const query = useQuery(orderPath(id), undefined, selectOrder);
  const [tab, setTab] = useRecordTab(ORDER_TABS, useRouteTexts().tab);
  // The `!` relies on `tab` being a key in ORDER_TABS. With any other value the destructuring
  // would throw.
  const { Content, scrolls } = ORDER_TABS.find(({ key }) => key === tab)!;
  // Undefined until the order has loaded, so the header appears at once and gains its status pill
  // later.
  const order = query.data?.order;
  return (
    <Screen>
      <ScreenHeader
        title="Order Details"
        fallbackHref="/"
        right={order && <OrderStatusPill order={order} orderId={String(id)} />}
      />
      <RecordView query={query} loading="Loading order…" missing="Order not found">
        {(record) => (
          <RecordTabs tabs={ORDER_TABS} activeKey={tab} onChange={setTab} scrolls={scrolls}>
            <Content {...record} orderId={String(id)} />
          </RecordTabs>
        )}
      </RecordView>
    </Screen>
  );
}
