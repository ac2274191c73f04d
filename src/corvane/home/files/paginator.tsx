/*
 * Shows a row with the page number, the item count and a button on each side, and reports the
 * wanted page through `onChange`. It keeps no page of its own, so the number changes only when the
 * parent passes a new `page`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text } from '@/corvane/kit/ui/styles';

type Props = { page: number; lastPage: number; total: number; onChange: (page: number) => void };

export function Paginator({ page, lastPage, total, onChange }: Props) {
  // A single page needs no controls, and neither does a `lastPage` of 0.
  if (lastPage <= 1) return null;
  return (
    <View style={styles.row}>
      <IconButton
        icon="chevron-back"
        label="Previous page"
        disabled={page <= 1}
        onPress={() => onChange(page - 1)}
      />
      <Text style={text.detail}>{`Page ${page} of ${lastPage} · ${total} items`}</Text>
      <IconButton
        icon="chevron-forward"
        label="Next page"
        disabled={page >= lastPage}
        onPress={() => onChange(page + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.md,
  },
});
