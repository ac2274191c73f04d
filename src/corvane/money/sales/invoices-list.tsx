import { path } from '@/core/api/path';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useOnReturn } from '@/corvane/kit/navigation/use-on-return';
import { useOpenRoute } from '@/corvane/kit/navigation/use-open-route';
import { RowList } from '@/corvane/kit/ui/row-list';
import type { Invoice } from '@/corvane/records/invoices/invoice';
import { InvoiceCard } from '@/corvane/records/invoices/invoice-card';

export function InvoicesList() {
  const openRoute = useOpenRoute();
  const invoices = usePaginatedList('admin/invoices', null, listOf<Invoice>);
  useOnReturn(invoices.refresh);
  return (
    <RowList
      list={invoices}
      loading="Loading invoices…"
      empty="No invoices found"
      emptyIcon="receipt-outline"
      renderRow={(invoice) => (
        <InvoiceCard invoice={invoice} onPress={() => openRoute(invoiceRoute(invoice.id))} />
      )}
    />
  );
}

const invoiceRoute = (id: number) => path`/invoices/${id}`;
