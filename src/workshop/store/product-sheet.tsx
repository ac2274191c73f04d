/*
 * Shows one product in a full-height sheet and leads from there to the purchase. The sheet is open
 * as long as a product is passed in. It shows the listed product at once and adds the fetched
 * details when they arrive. The bar at the bottom holds either the quantity and the buy button or
 * the checkout panel, and both work with the quantity and the merged product kept here.
 */
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { SheetFrame } from '@/core/ui/sheet';

import { loadStoreProduct } from './api';
import { CheckoutPanel } from './checkout-panel';
import { PhotoCarousel } from './photo-carousel';
import { fullProduct, knownPrice, productPhotos } from './product';
import { ProductFacts } from './product-facts';
import { QuantityField } from './quantity-field';
import type { Producto } from './types';

type Props = { product: Producto | null | undefined; onClose: () => void };

/**
 * A sheet with a product's photos and details, and the button to buy it. Its state starts over for
 * each product.
 */
export function ProductSheet({ product, onClose }: Props) {
  // The key remounts the sheet when the product's id changes, which sets the quantity back to 1
  // and ends a purchase in progress. Without a product nothing is mounted, so reopening the same
  // one also starts over.
  return product ? <OpenSheet key={product.id} listed={product} onClose={onClose} /> : null;
}

function OpenSheet({ listed, onClose }: { listed: Producto; onClose: () => void }) {
  const { C, st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  // Kept here and not in the field, because the checkout panel replaces the field. After a
  // cancelled purchase the chosen quantity is still there.
  const [quantity, setQuantity] = useState(1);
  const [isBuying, setIsBuying] = useState(false);
  // The sheet covers every screen, so it hides while the orders are open and returns afterwards.
  const isInFront = useIsFocused();
  // The key needs no user id, although prices are personal: the price in the answer isn't used.
  const detail = useQuery({
    queryKey: ['store-product', listed.id],
    queryFn: () => loadStoreProduct(listed.id),
  });
  // While the details load, or if they fail, this is the listed product, so it can already be read
  // and bought. Afterwards the fetched fields win, except for the price: listed at 12.50 and
  // fetched at 15, it stays 12.50.
  const product = fullProduct(listed, detail.data);
  // Zero if the price is unknown. The bottom bar is then left out, so the product can be viewed
  // but not bought.
  const price = knownPrice(product);
  const stopBuying = () => setIsBuying(false);

  // During a purchase, a shade over the product replaces the close button, so a tap there cancels
  // the purchase and leaves the sheet open. The buy button shows the total: 3 units at 12.50 give
  // "$37.50".
  return (
    <SheetFrame visible={isInFront} onClose={onClose} maxHeight="100%" tall bar={null}>
      <View style={st.content}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <PhotoCarousel photos={productPhotos(detail.data ?? product)} name={product.name} />
          {detail.isLoading && (
            <ActivityIndicator
              color={C.accent}
              aria-label="Cargando fotos del producto"
              style={st.loading}
            />
          )}
          {detail.isError && (
            <Button
              kind="quiet"
              icon="refresh"
              title="No se cargó la galería completa. Reintentar."
              busy={detail.isFetching}
              onPress={() => void detail.refetch()}
            />
          )}
          <ProductFacts product={product} />
        </ScrollView>
        {isBuying ? (
          <Pressable
            role="button"
            aria-label="Cancelar compra"
            style={st.shade}
            onPress={stopBuying}
          />
        ) : (
          <IconButton
            icon="close"
            label="Cerrar"
            color="#fff"
            style={[st.close, { top: top + 8 }]}
            onPress={onClose}
          />
        )}
      </View>
      {price > 0 && (
        <View style={[st.bar, isBuying && st.panel, { paddingBottom: bottom + 12 }]}>
          {isBuying ? (
            <CheckoutPanel product={product} quantity={quantity} onCancel={stopBuying} />
          ) : (
            <View style={st.purchase}>
              <QuantityField quantity={quantity} onChange={setQuantity} />
              <Button
                title={`Comprar · $${(price * quantity).toFixed(2)}`}
                style={st.buy}
                onPress={() => setIsBuying(true)}
              />
            </View>
          )}
        </View>
      )}
    </SheetFrame>
  );
}

/**
 * The panel's negative margin equals its corner radius of 20. It pulls the panel over the product,
 * so that the dimmed content shows behind the rounded corners.
 */
const styles = (C: Tema) =>
  ({
    content: { flex: 1 },
    loading: { position: 'absolute', top: 16, alignSelf: 'center' },
    shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.55)' },
    close: {
      position: 'absolute',
      right: 12,
      width: 44,
      height: 44,
      borderRadius: 22,
      backgroundColor: 'rgba(0, 0, 0, 0.5)',
    },
    bar: {
      paddingTop: 12,
      paddingHorizontal: 16,
      borderTopWidth: 1,
      borderTopColor: C.border,
      backgroundColor: C.card,
    },
    // During a purchase, the bottom bar looks like a separate sheet in front of the dimmed product.
    panel: {
      marginTop: -20,
      paddingTop: 16,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
    },
    purchase: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    // The buy button has less padding, so that its title with the price fits on a narrow phone.
    buy: { flex: 1, paddingHorizontal: 8 },
  }) as const;
