import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/theme/tokens';

import { Button } from './button';

type Props = {
  onCancel: () => void;
  onSubmit: () => void;
  submitLabel?: string;
  /** The form is being sent: no second time, and no way out until the answer is here. */
  busy?: boolean;
  disabled?: boolean;
};

/** The end of a form: leave it, or send it. */
export function FormActions(props: Props) {
  const { onCancel, onSubmit, submitLabel = 'Save', busy = false, disabled = false } = props;
  return (
    <View style={styles.row}>
      <Button
        title="Cancel"
        kind="secondary"
        disabled={busy}
        style={styles.half}
        onPress={onCancel}
      />
      <Button
        title={submitLabel}
        busy={busy}
        disabled={disabled}
        style={styles.half}
        onPress={onSubmit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
});
