import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

type Props = {
  title: string;
  icon: IconName;
  /** The main button's title while the request is in flight. */
  busyTitle: string;
  busy: boolean;
  disabled: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** The Cancel and confirm buttons of the dialogs that send, request or pay out money. */
export function MoneyButtons(props: Props) {
  const { title, icon, busyTitle, busy, disabled, onConfirm, onCancel } = props;
  return (
    <View style={styles.row}>
      <Button
        title="Cancel"
        kind="secondary"
        disabled={busy}
        style={styles.button}
        onPress={onCancel}
      />
      <Button
        title={busy ? busyTitle : title}
        icon={icon}
        busy={busy}
        disabled={disabled}
        style={[styles.button, styles.main]}
        onPress={onConfirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The buttons wrap if one has a large amount in its title, which must be readable in full.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1, paddingHorizontal: spacing.md },
  main: { flexGrow: 3 },
});
