/*
 * Draws a card with one row per line item: name and detail on the left, total on the right. The
 * wording and sums come from `itemTexts`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';
import type { InvoiceItem } from '@/corvane/records/invoices/invoice';

import { itemTexts } from './invoice-figures';

/** Lists an invoice's line items. Renders nothing if there are none. */
export function LineItems({ items }: { items?: InvoiceItem[] | null }) {
  // Covers null, undefined and an empty list, which would otherwise leave a card with just its
  // title.
  if (!items?.length) return null;
  return (
    <Card title="Line Items">
      {items.map((item, i) => {
        // `i` counts from 0 and gives an unnamed first item the name "Item 1". It is also the
        // row's key if the item has no id.
        const { name, detail, total } = itemTexts(item, i);
        return (
          <View key={item.id ?? i} style={styles.row}>
            <View style={styles.texts}>
              <Text style={text.smallName} numberOfLines={2}>
                {name}
              </Text>
              {detail ? <Text style={text.muted}>{detail}</Text> : null}
            </View>
            <Text style={text.smallName}>{total}</Text>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  texts: { flex: 1, minWidth: 0 },
});
