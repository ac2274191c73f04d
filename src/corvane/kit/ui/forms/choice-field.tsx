import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { uiStyles } from '../styles';
import { FormField, type FieldProps } from './form-field';

type Props = FieldProps & {
  label: string;
  options: readonly string[];
  /** The colours of the dots before the options, in the same order. */
  colors?: readonly string[];
  value: string | null;
  onChange: (option: string) => void;
};

/** Picks one of a few options, all visible. For many options use `SelectField`. */
export function ChoiceField({ options, colors: dots, value, onChange, ...field }: Props) {
  const saving = use(SavingContext);
  return (
    <FormField {...field}>
      <View role="radiogroup" aria-label={field.label} style={styles.options}>
        {options.map((option, i) => {
          const chosen = option === value;
          return (
            <Pressable
              key={option}
              role="radio"
              aria-checked={chosen}
              disabled={saving}
              hitSlop={4}
              style={({ pressed }) => [
                styles.option,
                dots && styles.dotted,
                chosen && styles.chosen,
                pressed && uiStyles.pressed,
                saving && styles.resting,
              ]}
              onPress={() => onChange(option)}
            >
              {dots && <View style={[styles.dot, { backgroundColor: dots[i] }]} />}
              <Text style={[styles.text, chosen && styles.chosenText]}>{option}</Text>
            </Pressable>
          );
        })}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 38,
    paddingHorizontal: 14,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface1,
  },
  dotted: { gap: 5, paddingHorizontal: 9 },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brand },
  resting: { opacity: 0.5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
  chosenText: { color: colors.onBrand },
});
