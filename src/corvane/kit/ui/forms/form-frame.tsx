import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { BottomSheet } from '../bottom-sheet';
import { Button } from '../button';
import { PrimaryButton } from './primary-button';

type Props = PropsWithChildren<{
  visible?: boolean;
  title: string;
  onClose: () => void;
  saveLabel: string;
  saving: boolean;
  disabled?: boolean;
  onSave: () => void;
  /** Why it wasn't saved. It stays in sight, above the button. */
  error?: string | null;
  /** A button beside the main one that closes the form, too. */
  cancelLabel?: string;
}>;

/** How a form on a sheet looks. `FormSheet` also sends it. */
export function FormFrame(props: Props) {
  const { visible = true, title, onClose, saveLabel, saving, disabled, onSave } = props;
  const { error, cancelLabel, children } = props;
  const save = (
    <PrimaryButton label={saveLabel} disabled={disabled} loading={saving} onPress={onSave} />
  );
  return (
    <BottomSheet
      visible={visible}
      title={title}
      onClose={onClose}
      footer={
        <>
          {error ? (
            <Text style={styles.error} role="alert" accessibilityLiveRegion="assertive">
              {error}
            </Text>
          ) : null}
          {cancelLabel ? (
            <View style={styles.buttons}>
              <Button title={cancelLabel} kind="secondary" onPress={onClose} />
              <View style={styles.main}>{save}</View>
            </View>
          ) : (
            save
          )}
        </>
      }
    >
      <View>
        <SavingContext value={saving}>{children}</SavingContext>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  error: {
    marginBottom: spacing.md,
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 20,
    color: colors.danger,
  },
  buttons: { flexDirection: 'row', gap: spacing.md },
  main: { flex: 1 },
});
