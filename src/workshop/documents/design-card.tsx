/*
 * Each card draws a miniature page from plain views instead of loading an image. `Sketch` lays the
 * chosen design's entry in `LOOKS` over shared base styles, and the workshop's colour tints the
 * bar and, for one design, a band. A missing or malformed colour falls back to a fixed one, so the
 * preview always has a valid colour to draw with.
 */
import { use } from 'react';
import { Pressable, Text, View, type TextStyle, type ViewStyle } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { SavingContext } from '@/core/ui/saving-context';

import { isColor, MODELOS, NOMBRES, type Modelo } from './designs';

type Props = {
  modelo: Modelo;
  /** The colour of the workshop's documents. */
  color: unknown;
  /**
   * The selection in the form, which may differ from the saved design until the next save.
   */
  chosen: boolean;
  /** Whether this is the design that is saved for the workshop's documents. */
  stored: boolean;
  onPress: () => void;
};

/** A document design to choose, with a small preview of the page. */
export function DesignCard({ modelo, color, chosen, stored, onPress }: Props) {
  const { st } = useThemeStyles(styles);
  // Comes from the nearest form around the card. While it is true, the card is dimmed and can't be
  // pressed.
  const saving = use(SavingContext);
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      disabled={saving}
      style={({ pressed }) => [st.card, chosen && st.chosen, (pressed || saving) && st.dimmed]}
      onPress={onPress}
    >
      <Sketch modelo={modelo} color={isColor(color) ? color : '#b38a45'} />
      <Text style={[st.name, chosen && st.chosenName]}>
        {NOMBRES[MODELOS.indexOf(modelo)]}
        {stored && ' ✓'}
      </Text>
    </Pressable>
  );
}

function Sketch({ modelo, color }: { modelo: Modelo; color: string }) {
  // The classic design's entry is empty, so it shows the base styles and the default gap.
  const { heading, sheet, bar, gap = 8 }: Look = LOOKS[modelo];
  // One grey line of the imitated text. The first line gets 4 more above it: the margins are 12, 8
  // and 8, or 8, 4 and 4 in the compact design.
  const rule = { height: 3, marginTop: gap, backgroundColor: '#cbd0d5' };
  return (
    <View aria-hidden style={[SHEET, sheet]}>
      {modelo === 'industrial' && <View style={[BAND, { backgroundColor: color }]} />}
      <Text allowFontScaling={false} numberOfLines={1} style={[HEADING, heading]}>
        Tu negocio
      </Text>
      <View style={[{ height: 3, marginTop: 8, backgroundColor: color }, bar]} />
      <View style={[rule, { marginTop: gap + 4 }]} />
      <View style={rule} />
      <View style={[rule, { width: '55%' }]} />
    </View>
  );
}

/**
 * These styles come after the base styles in each style array, so whatever an entry sets wins and
 * the rest stays.
 */
type Look = { heading?: TextStyle; sheet?: ViewStyle; bar?: ViewStyle; gap?: number };

/** How each design's preview differs from that of the classic design. */
const LOOKS: Record<Modelo, Look> = {
  clasico: {},
  moderno: { sheet: { backgroundColor: '#192631' }, heading: { color: '#ffffff' } },
  minimalista: { heading: { fontWeight: '400' }, bar: { width: '30%' } },
  industrial: {},
  elegante: { heading: { fontFamily: 'serif' } },
  compacto: { heading: { fontSize: 9 }, gap: 4 },
};
const SHEET: ViewStyle = {
  height: 110,
  padding: 14,
  overflow: 'hidden',
  borderRadius: 4,
  backgroundColor: '#ffffff',
};
/**
 * `Sketch` switches off font scaling for this text, so it keeps its proportion to the sheet's
 * fixed height.
 */
const HEADING: TextStyle = { fontSize: 12, fontWeight: '700', color: '#20252b' };
/**
 * Lies outside the layout, so it doesn't push the heading down. The sheet's hidden overflow clips
 * it to the rounded corners.
 */
const BAND: ViewStyle = { position: 'absolute', top: 0, left: 0, right: 0, height: 7 };

/**
 * Two cards of 45% fit in a row and grow to fill it, while a third would need 135% and wraps.
 */
const styles = (C: Tema) =>
  ({
    card: {
      flexBasis: '45%',
      flexGrow: 1,
      gap: 8,
      padding: 8,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    // Less padding makes up for the thicker border, so that the card keeps its size.
    chosen: { padding: 7, borderWidth: 2, borderColor: C.accent },
    dimmed: { opacity: 0.6 },
    name: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: C.text },
    chosenName: { fontWeight: '600', color: C.accent },
  }) as const;
