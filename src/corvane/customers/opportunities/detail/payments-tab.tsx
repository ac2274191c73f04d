/*
 * Shows one query as two cards, estimates and payments. Both lists get the same `query`, so
 * waiting or an error appears in both, and each card's header takes its total from the same data.
 * The rows have no delete button and the cards no input, so this tab only displays.
 */
import { Text } from 'react-native';

import { formatDate } from '@/corvane/kit/format/dates';
import { formatMoney } from '@/corvane/kit/format/money';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';

import { EntryList, EntryRow } from './entry-list';
import type { OpportunityLists } from './use-opportunity-lists';

/** The estimates and payments of an opportunity, with their totals. */
export function PaymentsTab({ query }: { query: OpportunityLists['financials'] }) {
  // Missing data means that nothing has been loaded, which the lists word as "No data yet.";
  // loaded data without rows reads "No estimates." or "No payments yet."
  const money = query.data;
  // Before there is data, the header stays without a figure. Afterwards the amount is formatted
  // even if `totals` lacks it.
  const total = (amount?: number | string | null) =>
    money && <Text style={text.smallName}>{formatMoney(amount)}</Text>;
  return (
    <>
      <Card title="Estimates" action={total(money?.totals?.estimated)}>
        <EntryList
          query={query}
          rows={money?.estimates ?? []}
          empty={money ? 'No estimates.' : 'No data yet.'}
        >
          {({ id, estimate_number, status, created_at, total: amount }) => (
            <EntryRow
              key={id}
              title={estimate_number ?? `Estimate #${id}`}
              details={[typeof status === 'string' ? status : null, formatDate(created_at)]}
              figure={formatMoney(amount)}
            />
          )}
        </EntryList>
      </Card>
      <Card title="Payments" action={total(money?.totals?.paid)}>
        <EntryList
          query={query}
          rows={money?.payments ?? []}
          empty={money ? 'No payments yet.' : 'No data yet.'}
        >
          {({ id, method, status, created_at, amount }) => (
            <EntryRow
              key={id}
              title={method ?? 'Payment'}
              details={[status, formatDate(created_at)]}
              figure={formatMoney(amount)}
            />
          )}
        </EntryList>
      </Card>
    </>
  );
}
