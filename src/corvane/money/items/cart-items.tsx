/*
 * Shows the lines of a document's cart and the controls that change them. The lines and their
 * loading state come from the parent's useCart, so this component keeps nothing but which line is
 * being edited. Adding and editing share one sheet, which works on the same cart; deleting goes
 * through a confirmation first. While the cart is unsettled, every control that would change it is
 * disabled.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { askToConfirm } from '@/core/device/dialogs';
import { formatMoney, numberOf } from '@/corvane/kit/format/money';
import { joined } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';

import { useCartIsSent } from './cart';
import { itemFormOf, lineAmount, type EstimateItem } from './item';
import { ItemFormSheet } from './item-form-sheet';
import { categoryLabel } from './product-categories';
import type { useCart } from './use-cart';

type Props = { cart: ReturnType<typeof useCart> };

/** Lists a document's cart lines, and lets the user add, edit and delete them. */
export function CartItems({ cart }: Props) {
  // Explains a longer wait: the cart can't be shown yet because an earlier document is still being
  // sent.
  const isSent = useCartIsSent();
  const { lines, waiting, error, unsettled, refetch, remove } = cart;
  // Null means that the sheet is closed, and 'new' opens it without a line. For an existing line
  // the id is kept instead of the line itself, so that the sheet gets its values from the current
  // list.
  const [edited, setEdited] = useState<EstimateItem['id'] | 'new' | null>(null);
  // Undefined for a new item, and also once the edited line has left the cart. In the latter case
  // the sheet closes by itself, as there is nothing left to edit.
  const corrected = lines.find(({ id }) => id === edited);

  const askToRemove = async (line: EstimateItem) => {
    const sure = await askToConfirm({
      title: 'Delete item',
      message: `Delete ${line.product?.name || 'this item'}?`,
      action: 'Delete',
      cancel: 'Keep',
      destructive: true,
    });
    // The cart is changed after the user agreed, so closing the dialog with "Keep" has no effect.
    if (sure) await remove(line);
  };

  // The hint about an empty cart needs a finished load without an error, because a cart that
  // failed to load may well hold items. The lines are drawn independently of these states, so
  // those already known stay visible during a reload or beside an error.
  return (
    <Card
      title="Items"
      action={
        <Button
          title="Add item"
          icon="add"
          kind="secondary"
          compact
          disabled={unsettled}
          onPress={() => setEdited('new')}
        />
      }
    >
      {error !== null && (
        <PaddedContext value>
          <RetryLine message={error} onRetry={refetch} />
        </PaddedContext>
      )}
      {waiting ? (
        <View style={styles.none}>
          <ActivityIndicator size="small" color={colors.brand} />
          {isSent && (
            <Text style={[text.muted, styles.sent]}>
              What you saved before is still on its way…
            </Text>
          )}
        </View>
      ) : (
        lines.length === 0 &&
        error === null && (
          <Text style={[text.muted, styles.none]}>No items yet. Add a product or custom item.</Text>
        )
      )}
      {lines.map((item) => (
        <View key={item.id} style={styles.line}>
          <View style={styles.row}>
            <Text style={[text.smallName, styles.grows]} numberOfLines={1}>
              {nameOf(item)}
            </Text>
            <View style={styles.buttons}>
              <IconButton
                icon="pencil-outline"
                label={`Edit ${nameOf(item)}`}
                disabled={unsettled}
                onPress={() => setEdited(item.id)}
              />
              <IconButton
                icon="trash-outline"
                label={`Delete ${nameOf(item)}`}
                color={colors.danger}
                disabled={unsettled}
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
        visible={edited === 'new' || !!corrected}
        initial={corrected && itemFormOf(corrected)}
        cart={cart}
        onClose={() => setEdited(null)}
      />
    </Card>
  );
}

/**
 * Also used in the spoken labels of the buttons, so that these name an item even if the product
 * has no name.
 */
const nameOf = ({ product }: EstimateItem) => product?.name || 'Item';

function detailsOf({ product, quantity, price }: EstimateItem): string {
  // Shows how the amount beside it comes about: a quantity of 3 gives "3 × " followed by the
  // formatted price of one.
  const figures = `${numberOf(quantity)} × ${formatMoney(price)}`;
  return joined([categoryLabel(product?.category), figures], ' · ');
}

/**
 * The negative margin lets the icon buttons reach beyond the row's content by one small step.
 */
const styles = StyleSheet.create({
  none: { paddingVertical: spacing.lg, textAlign: 'center' },
  sent: { marginTop: spacing.sm, textAlign: 'center' },
  line: {
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grows: { flex: 1 },
  buttons: { flexDirection: 'row', marginRight: -spacing.sm },
});
