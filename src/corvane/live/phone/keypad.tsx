/*
 * Lays out the twelve telephone keys from a table and reports each press through `onKey`. It
 * stores nothing, so the parent decides what a press does; the in-call screen passes it to the
 * call and displays it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { colors, fonts } from '@/corvane/kit/theme/tokens';

/**
 * The order here is the order on screen, since the rows come from wrapping alone. The second entry
 * is only a label: the key '0' reports '0' even where '+' is shown.
 */
const KEYS: [key: string, letters?: string][] = [
  ['1'],
  ['2', 'ABC'],
  ['3', 'DEF'],
  ['4', 'GHI'],
  ['5', 'JKL'],
  ['6', 'MNO'],
  ['7', 'PQRS'],
  ['8', 'TUV'],
  ['9', 'WXYZ'],
  ['*'],
  ['0', '+'],
  ['#'],
];

type Props = {
  onKey: (key: string) => void;
  /** Whether to show letters below the digits, as old telephones do. The keys are then taller. */
  lettered?: boolean;
};

/** The twelve keys of a telephone. */
export function Keypad({ onKey, lettered = false }: Props) {
  return (
    <View style={styles.keypad}>
      {KEYS.map(([key, letters]) => (
        <Pressable
          key={key}
          role="button"
          aria-label={key}
          onPress={() => onKey(key)}
          style={({ pressed }) => [styles.key, lettered && styles.tall, pressed && styles.pressed]}
        >
          <Text style={styles.digit}>{key}</Text>
          {lettered && <Text style={styles.letters}>{letters}</Text>}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Three keys fill a row exactly: 3 * 80 + 2 * 12 = 264. Wider keys or gaps need a wider keypad, or
 * a row holds only two.
 */
const styles = StyleSheet.create({
  keypad: {
    width: 264,
    marginVertical: 'auto',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
  },
  key: {
    width: 80,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface3,
  },
  tall: { height: 54, borderRadius: 27 },
  pressed: { backgroundColor: colors.surface4 },
  digit: { fontFamily: fonts.medium, fontSize: 24, lineHeight: 30, color: colors.text },
  letters: { fontFamily: fonts.medium, fontSize: 10, lineHeight: 14, color: colors.textMuted },
});
