import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import type { InvoiceItem } from '@/corvane/records/invoices/invoice';

import { itemTexts } from './invoice-figures';

/** What an invoice is for, row by row. Nothing where it says nothing of that. */
export function LineItems({ items }: { items?: InvoiceItem[] | null }) {
  if (!items?.length) return null;
  return (
    <Card title="Line Items">
      {items.map((item, i) => {
        const { name, detail, total } = itemTexts(item, i);
        return (
          <View key={item.id ?? i} style={styles.row}>
            <View style={styles.texts}>
              <Text style={styles.name} numberOfLines={2}>
                {name}
              </Text>
              {detail ? <Text style={styles.detail}>{detail}</Text> : null}
            </View>
            <Text style={styles.name}>{total}</Text>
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
  name: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: colors.text },
  detail: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.textMuted },
});
