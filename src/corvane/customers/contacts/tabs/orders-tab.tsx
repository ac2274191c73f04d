import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Order } from '@/corvane/records/orders/order';
import { OrderCard } from '@/corvane/records/orders/order-card';
import { usePipeline } from '@/corvane/records/orders/use-pipeline';

import type { ContactTabProps } from './tab-props';

export function OrdersTab({ contactId }: Pick<ContactTabProps, 'contactId'>) {
  const router = useRouter();
  const asked = { contact_id: contactId, per_page: 50, page: 1 };
  const orders = useQuery('admin/orders/contact', asked, listOf<Order>);
  const pipeline = usePipeline('order');
  return (
    <RowList
      list={rowsOfQuery(orders)}
      loading="Loading orders…"
      empty="No orders for this contact."
      emptyIcon="cube-outline"
      renderRow={(order) => (
        <OrderCard
          order={order}
          pipeline={pipeline}
          onPress={() => router.push(`/orders/${order.id}`)}
        />
      )}
    />
  );
}
