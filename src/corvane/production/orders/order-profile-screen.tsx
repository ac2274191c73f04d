import { dataOf } from '@/core/api/answers';
import { path } from '@/core/api/path';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/types';

import { ORDER_TABS } from './order-tabs';

export function OrderProfileScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Order Details" message="Order not found" fallbackHref="/" />;
  return <OrderProfile key={id} id={id} />;
}

function OrderProfile({ id }: { id: number }) {
  const query = useQuery(orderPath(id), undefined, selectOrder);
  const [tab, setTab] = useRecordTab(ORDER_TABS, useRouteTexts().tab);
  const { Content, scrolls } = ORDER_TABS.find(({ key }) => key === tab)!;
  return (
    <Screen>
      <ScreenHeader title="Order Details" fallbackHref="/" />
      <RecordView query={query} loading="Loading order…" missing="Order not found">
        {({ order, files }) => (
          <RecordTabs tabs={ORDER_TABS} activeKey={tab} onChange={setTab} scrolls={scrolls}>
            <Content
              order={order}
              files={files}
              orderId={String(id)}
              refetch={() => query.refetch()}
            />
          </RecordTabs>
        )}
      </RecordView>
    </Screen>
  );
}

const orderPath = (id: number) => path`admin/order/${id}`;

function selectOrder(body: unknown): { order: Order; files: FileEntry[] } | null {
  const { order, files } = dataOf<{ order?: Order; files?: FileEntry[] }>(body) ?? {};
  return order ? { order, files: files ?? [] } : null;
}
