/*
 * Lays out what is known about a product: category, name, price, a table of details and the
 * description. The table joins the product's own fields with the specifications found in the
 * supplier's description, and the rest of that description becomes the text below. Parts without
 * content are left out. The only state is whether the description is expanded.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

import { categoryName, knownPrice, retailLabel, unitName } from './product';
import { leerDescripcion, nombreBonito, type Spec } from './product-texts';
import type { Producto } from './types';

/** The length above which a description gets a button to expand it, in characters. */
const LONG = 240;

/** The name, price, details and description of a product. */
export function ProductFacts({ product }: { product: Producto }) {
  const { C, st } = useThemeStyles(styles);
  // While false, the description is cut to five lines; when true, `undefined` lifts that limit.
  // The product sheet mounts anew for each product, so this starts as false again.
  const [isOpen, setIsOpen] = useState(false);
  const { texto, specs } = leerDescripcion(product);
  // Missing fields become empty strings here and are dropped below. A unit of "yd" is shown as
  // "Yarda", and a unit without a translation stays as it is.
  const own: Spec[] = [
    ['Marca', product.brand ?? ''],
    ['Uso', product.application ?? ''],
    ['Unidad', unitName(product)],
  ];
  // Labels can repeat, since both "Weight" and "Item weight" become "Peso". That is why the key of
  // a row includes its index.
  const rows = [...own, ...specs].filter(([, value]) => value);
  const category = categoryName(product);

  // The `!!` turns an empty string into false, because React Native doesn't accept text directly
  // inside a View. A price of 0 means unknown, so it gets the smaller style for "Precio por
  // confirmar".
  return (
    <View style={st.facts}>
      <View style={st.head}>
        {!!category && <Text style={st.category}>{category.toUpperCase()}</Text>}
        <AppText kind="title">{nombreBonito(product.name ?? '')}</AppText>
      </View>
      <View style={st.head}>
        <Text style={knownPrice(product) ? st.price : st.openPrice}>{retailLabel(product)}</Text>
        <View style={st.delivery}>
          <Ionicons name="time-outline" size={16} color={C.muted} aria-hidden />
          <AppText kind="detail" style={st.value}>
            Disponibilidad y entrega se confirman al pedir.
          </AppText>
        </View>
      </View>
      {rows.length > 0 && (
        <View>
          {rows.map(([label, value], i) => (
            <View key={`${i} ${label}`} style={st.row}>
              <AppText kind="muted" style={st.label}>
                {label}
              </AppText>
              <AppText style={st.value}>{value}</AppText>
            </View>
          ))}
        </View>
      )}
      {!!texto && (
        <View style={st.head}>
          <AppText kind="heading">Descripción</AppText>
          <AppText numberOfLines={isOpen ? undefined : 5}>{texto}</AppText>
          {texto.length > LONG && (
            <Button
              kind="quiet"
              title={isOpen ? 'Ver menos' : 'Ver más'}
              style={st.more}
              onPress={() => setIsOpen(!isOpen)}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The labels have a fixed width, so the values line up in a column and wrap within the remaining
 * space.
 */
const styles = (C: Tema) =>
  ({
    facts: { gap: 20, padding: 16 },
    head: { gap: 4 },
    category: { fontSize: 12, lineHeight: 16, letterSpacing: 1, color: C.muted },
    price: { fontSize: 24, lineHeight: 30, fontWeight: '700', color: C.text },
    openPrice: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: C.accent },
    delivery: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    row: {
      flexDirection: 'row',
      gap: 12,
      paddingVertical: 10,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    label: { width: 112 },
    value: { flex: 1 },
    more: { alignSelf: 'flex-start' },
  }) as const;
