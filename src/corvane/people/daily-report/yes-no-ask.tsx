/*
 * Asks one question with two answers side by side, exposed to screen readers as a group of radio
 * buttons. The chosen answer belongs to the parent: a tap only reports it through onChange, and
 * the highlight moves when the new value comes back.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import type { YesNo } from './pm-form';
import { PM } from './texts';

type Props = {
  question: string;
  hint: string;
  /**
   * Null means not answered yet, in which case neither button is highlighted.
   */
  value: YesNo | null;
  /**
   * Also called when the user taps the answer that is already chosen, so the handler must cope
   * with a value that hasn't changed.
   */
  onChange: (answer: YesNo) => void;
  disabled: boolean;
};

/** A yes-or-no question. The answer can be changed, but not cleared. */
export function YesNoAsk({ question, hint, value, onChange, disabled }: Props) {
  return (
    <View>
      <Text style={text.name}>{question}</Text>
      <Text style={text.muted}>{hint}</Text>
      <View role="radiogroup" aria-label={question} style={styles.answers}>
        {(['yes', 'no'] as const).map((answer) => {
          // The same word is the stored value, the React key and the name of the label in PM, so
          // "yes" is shown as "Si" but saved as "yes".
          const chosen = answer === value;
          return (
            <Pressable
              key={answer}
              role="radio"
              aria-label={PM[answer]}
              aria-checked={chosen}
              aria-disabled={disabled}
              disabled={disabled}
              style={({ pressed }) => [
                styles.answer,
                chosen && styles.chosen,
                disabled && styles.resting,
                pressed && uiStyles.pressed,
              ]}
              onPress={() => onChange(answer)}
            >
              <Text style={[text.name, chosen && styles.chosenText]}>{PM[answer]}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Later entries in a style array win, so the chosen style has to follow the answer style to
 * replace its border and background.
 */
const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: spacing.md, marginTop: spacing.md },
  answer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface1,
  },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brand },
  resting: { opacity: 0.5 },
  chosenText: { color: colors.onBrand },
});
