/*
 * Draws a product as a card with its photo, name and price. The whole card is one button, which
 * hands the product object back to the parent. The name and price are written by the same helpers
 * as in the product's details, so both places show them alike.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { SinFoto } from './no-photo';
import { retailLabel } from './product';
import { nombreBonito } from './product-texts';
import type { Producto } from './types';

type Props = { product: Producto; onOpen: (product: Producto) => void };

/** A product in the catalogue. */
export function ProductCard({ product, onOpen }: Props) {
  const { st } = useThemeStyles(styles);
  const { image_url: photo } = product;
  // The URL of the photo that failed to load, rather than a flag. If the card gets another product
  // or a new photo, the URLs differ and the new photo is tried without any reset.
  const [broken, setBroken] = useState<string>();
  // `nombreBonito` needs a string, so a missing name becomes an empty one. "12 OZ FOAM" becomes
  // "12 Oz Foam".
  const name = nombreBonito(product.name ?? '');
  return (
    <Pressable
      role="button"
      aria-label={`Ver ${name}`}
      style={({ pressed }) => [st.card, pressed && st.pressed]}
      onPress={() => onOpen(product)}
    >
      <View style={st.photo}>
        {photo && photo !== broken ? (
          <Image
            source={photo}
            recyclingKey={photo}
            cachePolicy="memory-disk"
            contentFit="cover"
            transition={150}
            style={st.image}
            onError={() => setBroken(photo)}
          />
        ) : (
          <SinFoto size={26} />
        )}
      </View>
      <View style={st.texts}>
        <Text style={st.name} numberOfLines={2}>
          {name}
        </Text>
        <FittedText style={st.price}>{retailLabel(product)}</FittedText>
      </View>
    </Pressable>
  );
}

/**
 * The name's minimum height of 38 is two lines of 19, so it has to change together with
 * `lineHeight` and `numberOfLines`.
 */
const styles = (C: Tema) =>
  ({
    card: {
      flex: 1,
      margin: 6,
      overflow: 'hidden',
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    pressed: { opacity: 0.7 },
    photo: { width: '100%', aspectRatio: 1, backgroundColor: C.accentSoft },
    image: { flex: 1 },
    texts: { gap: 4, padding: 10 },
    // The name is always two lines high, so that the prices of the products in a row are aligned.
    name: { minHeight: 38, fontSize: 14, lineHeight: 19, color: C.text },
    price: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: C.accent },
  }) as const;
