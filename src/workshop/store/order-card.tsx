/*
 * Summarises one order as a pressable card with its number, amount, status and date. The texts
 * come from the shared order formatters, and the parent decides what a press opens.
 */
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Card } from '@/core/ui/card';

import { orderDay, orderMoney, orderNumber, orderStatus } from './order-texts';
import type { CompraMateriales } from './types';

type Props = { order: CompraMateriales; onOpen: () => void };

/** An order in the list of store orders. */
export function OrderCard({ order, onOpen }: Props) {
  const { st } = useThemeStyles(styles);
  const { status, total, subtotal, currency } = order;
  // The list's rows aren't checked field by field, and slice below needs a string, so the id is
  // converted first.
  const id = String(order.id);
  // A null total makes the card show the subtotal instead, and this note says so. Filtering drops
  // the unused note and an empty date, so the join leaves no stray separator.
  const notes = [
    orderDay(order.created_at),
    total === null && 'Subtotal, impuestos por confirmar',
  ].filter(Boolean);
  return (
    <Pressable
      role="button"
      aria-label={`Ver pedido ${id.slice(0, 8)}`}
      style={({ pressed }) => pressed && st.pressed}
      onPress={onOpen}
    >
      <Card style={st.card}>
        <View style={st.line}>
          <AppText kind="strong" style={st.number}>{`Pedido ${orderNumber(id)}`}</AppText>
          <AppText kind="strong" style={st.amount}>
            {orderMoney(total ?? subtotal, currency)}
          </AppText>
        </View>
        <AppText>{`${orderStatus(status)}${order.livemode === true ? '' : ' · Prueba'}`}</AppText>
        <AppText kind="detail">{notes.join(' · ')}</AppText>
      </Card>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    pressed: { opacity: 0.7 },
    card: { gap: 4 },
    line: { flexDirection: 'row', gap: 12 },
    number: { flex: 1 },
    amount: { color: C.accent },
  }) as const;
