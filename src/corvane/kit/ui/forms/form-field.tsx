import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

export type FieldProps = {
  label?: string;
  /** Adds an asterisk to the label. The form itself has to check that the field is filled in. */
  required?: boolean;
  hint?: string;
};

type FrameProps = PropsWithChildren<FieldProps> & {
  /** Reduces the bottom margin, for content that ends in rows with their own margin. */
  withRows?: boolean;
};

/** The frame of a form's field: its label above, a hint below. */
export function FormField(props: FrameProps) {
  const { label, required, hint, withRows, children } = props;
  return (
    <View style={[styles.field, withRows && styles.withRows]}>
      {label ? (
        <Text style={styles.label}>
          {label}
          {required && <Text style={styles.mark}> *</Text>}
        </Text>
      ) : null}
      {children}
      {hint ? <Text style={text.small}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6, marginBottom: spacing.lg },
  withRows: { marginBottom: spacing.sm },
  label: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textMuted },
  mark: { color: colors.danger },
});
