/*
 * Shows an invoice's QuickBooks facts as rows, in the order in which quickBooksFacts returns them,
 * followed by a link for paying online if there is one.
 */
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { LinkValue } from '@/corvane/kit/ui/link-value';
import type { QbSyncStatus } from '@/corvane/records/invoices/invoice';

import { quickBooksFacts } from './quickbooks-facts';

export function QuickBooksCard({ qb }: { qb: QbSyncStatus }) {
  // As a constant, the link stays narrowed to a present value inside the onPress callback, which a
  // property of `qb` would not.
  const { payment_link } = qb;
  return (
    <Card title="QuickBooks">
      {quickBooksFacts(qb).map(([label, value]) => (
        <FieldRow key={label} label={label} value={value} />
      ))}
      {payment_link && (
        <FieldRow label="Pay online">
          <LinkValue
            text="Open link"
            label="Open QuickBooks pay link"
            icon="open-outline"
            onPress={() => void openWeb(payment_link)}
          />
        </FieldRow>
      )}
    </Card>
  );
}
