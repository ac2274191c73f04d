/*
 * Lays out an order in three blocks: number and payment status, one card per item, and the totals.
 * It only formats the order it receives, and relies on items being an array, which loadOrder
 * ensures.
 */
import { View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Card } from '@/core/ui/card';

import { orderDay, orderMoney, orderNumber, orderStatus } from './order-texts';
import type { CompraMateriales } from './types';

/** What was ordered, what it costs, and how far the payment has come. */
export function OrderSummary({ order }: { order: CompraMateriales }) {
  const { st } = useThemeStyles(styles);
  const { status, paid_at, currency, subtotal, tax, total } = order;
  // Being paid changes two texts: the confirmation date, shown only if there is one to format, and
  // the label of the total.
  const isPaid = status === 'paid';
  const money = (amount: typeof total) => orderMoney(amount, currency);

  // A line's amount is quantity times unit price: 3 at "2.50" gives 7.5. A missing unit price is
  // passed on as null, because Number(null) is 0 and would look like a free item. Keys are
  // positions, so two lines with the same name don't clash.
  return (
    <>
      <View>
        <AppText kind="title">{orderNumber(order.id)}</AppText>
        <AppText kind="strong" style={st.status}>
          {`${orderStatus(status)}${order.test === true ? ' · Prueba' : ''}`}
        </AppText>
        {isPaid && !!orderDay(paid_at) && (
          <AppText kind="muted">{`Pago confirmado el ${orderDay(paid_at)}`}</AppText>
        )}
      </View>
      <View style={st.lines}>
        {order.items.map(({ name, quantity, unit, unit_amount }, i) => (
          <Card key={i} style={st.line}>
            <AppText kind="strong">{name}</AppText>
            <AppText kind="muted">{`${quantity} ${unit ?? ''} · ${money(unit_amount)} c/u`}</AppText>
            <AppText>{money(unit_amount == null ? null : quantity * Number(unit_amount))}</AppText>
          </Card>
        ))}
      </View>
      <View style={st.totals}>
        <AppText>{`Subtotal: ${money(subtotal)}`}</AppText>
        <AppText>{`Impuestos: ${money(tax)}`}</AppText>
        <AppText kind="heading">{`${isPaid ? 'Total pagado' : 'Total'}: ${money(total)}`}</AppText>
      </View>
    </>
  );
}

const styles = (C: Tema) =>
  ({
    status: { color: C.accent },
    lines: { gap: 12 },
    line: { gap: 4 },
    totals: { gap: 4 },
  }) as const;
