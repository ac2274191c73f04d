/*
 * Draws a wrapping row of chips, one for each template variable, and highlights those that the
 * body already uses. It keeps no state of its own: a tap hands the placeholder to `onInsert`, and
 * the highlight follows once the parent passes the changed `body` back.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { TEMPLATE_VARIABLES, usedVariables } from './template-variables';

type Props = { body: string; onInsert: (place: string) => void };

/** The placeholders that the server can fill in. A tap appends one to the body. */
export function VariableChips({ body, onInsert }: Props) {
  // Derived from the text in each render, so a placeholder that is typed or deleted by hand
  // changes its chip too.
  const used = usedVariables(body);
  return (
    <View style={styles.chips}>
      {TEMPLATE_VARIABLES.map((name) => (
        <Pressable
          key={name}
          role="button"
          aria-selected={used.has(name)}
          hitSlop={3}
          style={[styles.chip, used.has(name) && styles.used]}
          onPress={() => onInsert(`{{${name}}}`)}
        >
          <Text style={[styles.name, used.has(name) && styles.usedName]}>{`{{${name}}}`}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 7,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  used: { borderColor: colors.brand },
  name: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textMuted },
  usedName: { color: colors.text },
});
