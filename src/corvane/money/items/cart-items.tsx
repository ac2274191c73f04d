import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { serverMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { formatMoney, numberOf } from '@/corvane/kit/format/money';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';

import { itemFormOf, lineAmount, type EstimateItem, type ItemForm } from './item';
import { ItemFormSheet } from './item-form-sheet';
import { categoryLabel } from './product-categories';
import type { useTempItems } from './use-temp-items';

type Props = { cart: ReturnType<typeof useTempItems> };

/** The lines of a document that is being put together: adds them, corrects them and takes them out. */
export function CartItems({ cart }: Props) {
  const { items, loading, error, reload, remove } = cart;
  // Made once, at the tap: another object would undo what is being typed.
  const [edited, setEdited] = useState<ItemForm | 'new' | null>(null);
  const { busy, run } = useOneAtATime();

  const askToRemove = async ({ id, product }: EstimateItem) => {
    const sure = await askToConfirm({
      title: 'Delete item',
      message: `Delete ${product?.name || 'this item'}?`,
      action: 'Delete',
      cancel: 'Keep',
      destructive: true,
    });
    if (!sure) return;
    await run(() =>
      remove(id).catch((failure) =>
        showAlert('Could not delete', serverMessage(failure) ?? 'Failed to delete the item.'),
      ),
    );
  };

  return (
    <Card
      title="Items"
      action={
        <Button
          title="Add item"
          icon="add"
          kind="secondary"
          compact
          onPress={() => setEdited('new')}
        />
      }
    >
      {error !== null && (
        <PaddedContext value>
          <RetryLine message={error} onRetry={() => void reload()} />
        </PaddedContext>
      )}
      {loading ? (
        <ActivityIndicator size="small" color={colors.brand} style={styles.none} />
      ) : (
        items.length === 0 &&
        error === null && (
          <Text style={[text.muted, styles.none]}>No items yet. Add a product or custom item.</Text>
        )
      )}
      {items.map((item) => (
        <View key={item.id} style={styles.line}>
          <View style={styles.row}>
            <Text style={[text.smallName, styles.grows]} numberOfLines={1}>
              {nameOf(item)}
            </Text>
            <View style={styles.buttons}>
              <IconButton
                icon="pencil-outline"
                label={`Edit ${nameOf(item)}`}
                disabled={busy}
                onPress={() => setEdited(itemFormOf(item))}
              />
              <IconButton
                icon="trash-outline"
                label={`Delete ${nameOf(item)}`}
                color={colors.danger}
                disabled={busy}
                onPress={() => void askToRemove(item)}
              />
            </View>
          </View>
          <View style={styles.row}>
            <Text style={[text.muted, styles.grows]}>{detailsOf(item)}</Text>
            <Text style={text.smallName}>{formatMoney(lineAmount(item))}</Text>
          </View>
        </View>
      ))}
      <ItemFormSheet
        visible={edited !== null}
        initial={edited === 'new' || edited === null ? undefined : edited}
        shown={items}
        onClose={() => setEdited(null)}
        onSaved={() => void reload()}
      />
    </Card>
  );
}

const nameOf = ({ product }: EstimateItem) => product?.name || 'Item';

function detailsOf({ product, quantity, price }: EstimateItem): string {
  const figures = `${numberOf(quantity)} × ${formatMoney(price)}`;
  return [categoryLabel(product?.category), figures].filter(Boolean).join(' · ');
}

const styles = StyleSheet.create({
  none: { paddingVertical: spacing.lg, textAlign: 'center' },
  line: {
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grows: { flex: 1 },
  buttons: { flexDirection: 'row', marginRight: -spacing.sm },
});
