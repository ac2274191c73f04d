/*
 * Shows one invoice as a tappable row in a list, with title and details on the left, amount and
 * status on the right. The texts come from `invoice-lines`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { money } from '@/corvane/kit/format/money';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { Invoice } from '@/corvane/records/invoices/invoice';

import { invoiceDetails, invoiceTitle } from './invoice-lines';

type Props = { invoice: Invoice; onPress: () => void };

export function InvoiceRow({ invoice, onPress }: Props) {
  const details = invoiceDetails(invoice);
  // `amount` is used only if `total` is null or undefined, so a total of 0 stays 0. For the
  // status, `||` also passes over an empty string and takes `invoice_status`.
  return (
    <ListCard onPress={onPress}>
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {invoiceTitle(invoice)}
        </Text>
        {details !== '' && (
          <Text style={text.muted} numberOfLines={2}>
            {details}
          </Text>
        )}
      </View>
      <View style={styles.right}>
        <Text style={text.name}>{money(invoice.total ?? invoice.amount)}</Text>
        <StatusBadge status={invoice.status || invoice.invoice_status} />
      </View>
    </ListCard>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  right: { alignItems: 'flex-end', gap: 2 },
});
