/*
 * Takes the invoice id from the route, loads that invoice and hands the answer to
 * `InvoiceProfile`. The header and the body read the same query, so the title and the record below
 * it come from one answer.
 */
import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { invoicePath, selectInvoice } from '@/corvane/records/invoices/read-invoice';

import { InvoiceProfile } from './invoice-profile';
import { useQuickBooksSync } from './use-quickbooks-sync';

export function InvoiceProfileScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Invoice" message="Invoice not found" fallbackHref="/invoices" />;
  // The key mounts a new screen for another id, so no state of the previous invoice carries over.
  return <InvoiceScreen key={id} id={id} />;
}

function InvoiceScreen({ id }: { id: number }) {
  const query = useQuery(invoicePath(id), undefined, selectInvoice);
  // Undefined until there is an answer. Meanwhile the title uses the route's id and the sync
  // button is absent, since `sync` needs the loaded answer.
  const shown = query.data;
  const { syncing, sync } = useQuickBooksSync(id);

  return (
    <Screen>
      <ScreenHeader
        title={`Invoice #${shown?.invoice.number || id}`}
        fallbackHref="/"
        right={
          shown && (
            <IconButton
              atEdge
              icon="sync"
              label="Sync with QuickBooks"
              busy={syncing}
              onPress={() => void sync(shown)}
            />
          )
        }
      />
      <RecordView query={query} loading="Loading invoice…" missing="Invoice not found">
        {(answer) => <InvoiceProfile {...answer} />}
      </RecordView>
    </Screen>
  );
}
