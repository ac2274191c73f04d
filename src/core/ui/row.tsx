/*
 * Lays out a list row: an optional avatar, a title with a detail line, and an amount with a chip
 * at the right. Parts without a value take no space. The same content goes into a plain view or a
 * pressable one, depending on whether the caller passes a handler.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { Chip, type ChipColors } from './chip';

type Props = {
  titulo: string;
  colorTitulo?: string;
  avatar?: ReactNode;
  detalle?: string | null;
  /** The end of the detail line, such as a date. Never cut off. */
  finDetalle?: string | null;
  /** The bold text at the right, usually an amount. */
  derecha?: string | null;
  /** The chip below the text at the right. */
  etiqueta?: string | null;
  colorEtiqueta?: ChipColors;
  onPress?: () => void;
  onLongPress?: () => void;
};

/** A list row. Shows its texts as given, so pass them in the user's language. */
export function Fila(props: Props) {
  const { titulo, colorTitulo, avatar, detalle, finDetalle, derecha, etiqueta, colorEtiqueta } =
    props;
  const { onPress, onLongPress } = props;
  const { st } = useThemeStyles(styles);

  // The `!!` turns an empty string into `false`, since React Native doesn't accept a bare string
  // outside a `Text`. The separator needs both halves of the detail line: "Mesa" and "3 sillas"
  // give "Mesa · 3 sillas", while "3 sillas" alone gets no dot.
  const content = (
    <>
      {/* Hidden from screen readers, because the title already names the row. */}
      {!!avatar && <View aria-hidden>{avatar}</View>}
      <View style={st.texts}>
        <Text style={[st.name, colorTitulo && { color: colorTitulo }]} numberOfLines={1}>
          {titulo}
        </Text>
        {(!!detalle || !!finDetalle) && (
          <View style={st.details}>
            <Text style={[st.detail, st.cuttable]} numberOfLines={1}>
              {detalle}
            </Text>
            {!!finDetalle && (
              <Text style={[st.detail, st.whole]}>{detalle ? ` · ${finDetalle}` : finDetalle}</Text>
            )}
          </View>
        )}
      </View>
      {(!!derecha || !!etiqueta) && (
        <View style={st.right}>
          {!!derecha && (
            <Text style={st.amount} numberOfLines={1}>
              {derecha}
            </Text>
          )}
          {!!etiqueta && <Chip text={etiqueta} colors={colorEtiqueta} style={st.chip} />}
        </View>
      )}
    </>
  );

  // Without a handler the row isn't announced as a button and doesn't react to touch. A long press
  // alone is enough to make it pressable.
  if (!onPress && !onLongPress) return <View style={st.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [st.row, pressed && st.pressed]}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {content}
    </Pressable>
  );
}

/**
 * When space is short, `cuttable` shrinks and is cut off, while `whole` keeps its width. The right
 * column doesn't shrink either, but its limit of half the row leaves room for the title.
 */
const styles = (C: Tema) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 64,
      paddingHorizontal: 16,
      paddingVertical: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: C.border,
    },
    pressed: { backgroundColor: C.card },
    texts: { flex: 1, gap: 2 },
    name: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: C.text },
    details: { flexDirection: 'row' },
    cuttable: { flexShrink: 1 },
    whole: { flexShrink: 0 },
    detail: { fontSize: 14, lineHeight: 19, color: C.muted },
    right: { flexShrink: 0, maxWidth: '50%', alignItems: 'flex-end', gap: 4 },
    chip: { alignSelf: 'flex-end' },
    amount: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: C.accent },
  }) as const;
