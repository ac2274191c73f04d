/*
 * Shows the invoices from a paginated server list as cards, and opens an invoice by its id when
 * its card is pressed. Unlike the estimates list, it has no button for a new document.
 */
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import { InvoiceCard } from '@/corvane/money/invoices/invoice-card';
import type { Invoice } from '@/corvane/records/invoices/invoice';

export function InvoicesList() {
  const router = useRouter();
  const invoices = usePaginatedList('admin/invoices', null, listOf<Invoice>);
  return (
    <RowList
      list={invoices}
      loading="Loading invoices…"
      empty="No invoices found"
      emptyIcon="receipt-outline"
      renderRow={(invoice) => (
        <InvoiceCard invoice={invoice} onPress={() => router.push(`/invoices/${invoice.id}`)} />
      )}
    />
  );
}
