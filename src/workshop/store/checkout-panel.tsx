/*
 * Shows what is about to be bought and starts the purchase through usePurchase, which also
 * supplies the busy, failure and finished states shown here. The panel keeps no state itself;
 * leaving it goes through the parent's onCancel.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

import { knownPrice } from './product';
import type { Producto } from './types';
import { usePurchase } from './use-purchase';

type Props = { product: Producto; quantity: number; onCancel: () => void };

/** A summary of the purchase, with the button that opens Stripe's payment page. */
export function CheckoutPanel({ product, quantity, onCancel }: Props) {
  const router = useRouter();
  const { busy, failure, isOver, canBuy, purchase } = usePurchase(product, quantity);
  // For display only: purchase takes no amount. A known price of 10 and a quantity of 2 read
  // "20.00".
  const subtotal = (knownPrice(product) * quantity).toFixed(2);

  // While a purchase is busy, both ways out are disabled too, so the buyer can't leave through
  // them before it settles.
  return (
    <View style={styles.panel}>
      <AppText kind="heading">Confirmar pedido</AppText>
      <View>
        <AppText>{`${quantity} ${product.unit ?? ''} · ${product.name}`}</AppText>
        <AppText kind="strong">{`Subtotal: $${subtotal} USD`}</AppText>
      </View>
      <AppText kind="detail">
        Stripe confirma dirección, envío, impuestos y total antes de que autorices el pago. Podrás
        elegir una tarjeta guardada si está disponible.
      </AppText>
      {!!failure && <AppText kind="error">{failure}</AppText>}
      {isOver && (
        <AppText accessibilityLiveRegion="polite">
          Consulta el pedido para confirmar el resultado del pago.
        </AppText>
      )}
      <Button
        title="Continuar a Stripe"
        busy={busy}
        disabled={!canBuy}
        onPress={() => void purchase()}
      />
      <View style={styles.ways}>
        <Button kind="quiet" title="Volver al producto" disabled={busy} onPress={onCancel} />
        <Button
          kind="quiet"
          title="Mis pedidos"
          disabled={busy}
          onPress={() => {
            // The parent ends the checkout before the push, because the screen below stays mounted
            // and the buyer may come back to it.
            onCancel();
            router.push('/taller/pedidos');
          }}
        />
      </View>
    </View>
  );
}

const styles = {
  panel: { gap: 12 },
  ways: { flexDirection: 'row', justifyContent: 'space-between' },
} as const;
