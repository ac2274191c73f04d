/*
 * Shows each payment of an invoice as a row with its amount, method and date. Whether a payment
 * has a receipt file decides how its row behaves: with a file it opens the preview screen, without
 * one it is plain text.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { Payment } from '@/corvane/records/invoices/invoice';

/** Lists the payments received on an invoice. A tap opens the payment's receipt, if it has one. */
export function ReceiptsCard({ receipts }: { receipts: Payment[] }) {
  const router = useRouter();
  // An invoice without payments gets no card at all. The return comes after useRouter, since React
  // requires the same hooks on every render.
  if (!receipts.length) return null;
  const open = ({ id }: Payment, url: string) => {
    // The preview gets a name even if the payment has no id: "Receipt 12" or just "Receipt".
    const name = id ? `Receipt ${id}` : 'Receipt';
    const params = { url, name, mime: 'application/pdf', kind: 'file' };
    router.push({ pathname: '/preview', params });
  };
  return (
    <Card title="Receipts">
      {receipts.map((payment, i) => {
        // The role, the spoken label, the disabled state and the arrow all follow from this one
        // value, so they can't contradict each other.
        const url = payment.receipt_file?.url;
        // Without an id, the position stands in: the first row gets the key "row 0", which can't
        // equal a numeric id, and is announced as receipt 1.
        return (
          <Pressable
            key={payment.id ?? `row ${i}`}
            role={url ? 'button' : undefined}
            aria-label={url ? `Open receipt ${payment.id ?? i + 1}` : undefined}
            disabled={!url}
            style={({ pressed }) => [
              styles.row,
              i > 0 && styles.ruled,
              pressed && uiStyles.pressed,
            ]}
            onPress={() => url && open(payment, url)}
          >
            <View style={styles.texts}>
              <Text style={text.smallName}>{formatMoney(payment.total)}</Text>
              <Text style={[text.muted, styles.method]}>
                {payment.payment_method || 'Payment'} • {formatDate(payment.created_at)}
              </Text>
            </View>
            {url && <Icon name="chevron-forward" size={16} color={colors.textMuted} />}
          </Pressable>
        );
      })}
    </Card>
  );
}

/**
 * `method` capitalizes each word on display, so "bank transfer" reads "Bank Transfer" while the
 * stored value stays as it is.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingVertical: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  texts: { flex: 1 },
  method: { textTransform: 'capitalize' },
});
