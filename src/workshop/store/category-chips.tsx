/*
 * Renders one tab per entry of CATEGORIES in a horizontally scrolling row. It keeps no selection
 * of its own: the parent passes the chosen key, a press reports a key through onChoose, and the
 * highlight moves only when the parent passes the new key back.
 */
import { Pressable, ScrollView, Text } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { CATEGORIES } from './product';

/**
 * Pressing the chip that is already chosen calls onChoose again with the same key.
 */
type Props = { chosen: string; onChoose: (category: string) => void };

/** Buttons that filter the catalogue by category. */
export function CategoryChips({ chosen, onChoose }: Props) {
  const { st } = useThemeStyles(styles);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={st.row}
      contentContainerStyle={st.chips}
      role="tablist"
    >
      {CATEGORIES.map(({ key, chip }) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={key === chosen}
          hitSlop={4}
          style={({ pressed }) => [
            st.chipButton,
            key === chosen && st.chosen,
            pressed && st.pressed,
          ]}
          onPress={() => onChoose(key)}
        >
          <Text style={[st.text, key === chosen && st.chosenText]}>{chip}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default, so flexGrow 0 keeps this row from taking the list's height. In
 * the style array chosen follows chipButton, so its colours win.
 */
const styles = (C: Tema) =>
  ({
    row: { flexGrow: 0 },
    chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
    chipButton: {
      minHeight: 36,
      justifyContent: 'center',
      paddingHorizontal: 14,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent, backgroundColor: C.accent },
    pressed: { opacity: 0.7 },
    text: { fontSize: 14, fontWeight: '600', color: C.text },
    chosenText: { color: C.onAccent },
  }) as const;
