/*
 * Shows a dialog with one text field, a cancel button and a confirm button. `PromptModal` supplies
 * the layer, the backdrop and the keyboard handling, while `Prompt` holds the text being typed.
 * Nothing is saved or closed here: the parent gets the text through `onConfirm`, then controls the
 * dialog with `visible`, `busy` and `error`.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { SavingContext } from '@/core/ui/saving-context';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { KeyboardDismissOverlay } from '@/corvane/kit/ui/keyboard-dismiss-overlay';

type Content = {
  title: string;
  initialValue?: string;
  placeholder?: string;
  confirmLabel?: string;
  /** Disables the dialog while the text is being saved. */
  busy?: boolean;
  /** The error message for the entered text. */
  error?: string | null;
  onCancel: () => void;
  /**
   * Gets the text exactly as typed, neither trimmed nor checked, so it may be empty. The parent
   * decides what is acceptable and can answer with `error`.
   */
  onConfirm: (text: string) => void;
};

/** A dialog that asks for a line of text, such as a name. */
export function PromptModal({ visible, ...content }: Content & { visible: boolean }) {
  // `initialValue` is also the key of `Prompt`. If it changes from "Photos" to "Plans", a new
  // `Prompt` is mounted and begins with "Plans". Without the key, the field would keep the old
  // text. For the same reason, a parent should not change the value while someone is typing, since
  // the typed text would be lost.
  const { initialValue = '', onCancel } = content;
  return (
    <Layer visible={visible} onClose={onCancel}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <KeyboardDismissOverlay />
        <Prompt key={initialValue} {...content} />
      </KeyboardAvoidingView>
    </Layer>
  );
}

function Prompt(props: Content) {
  const { title, initialValue = '', placeholder, confirmLabel, busy = false, error } = props;
  const { onCancel, onConfirm } = props;
  // The initial value is read only on mount. Later renders, such as those that set `busy` or
  // `error`, leave the typed text in place, so it can be corrected and confirmed again.
  const [text, setText] = useState(initialValue);
  // The field's submit key and the confirm button both pass on the current text. `SavingContext`
  // wraps the field and both buttons, so that they all learn of `busy` from one place.
  return (
    <View style={styles.card} role="dialog" aria-label={title}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      <SavingContext value={busy}>
        <TextField
          aria-label={title}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          autoFocus
          selectTextOnFocus
          returnKeyType="done"
          onSubmitEditing={() => onConfirm(text)}
        />
        {!!error && (
          <Text style={styles.error} role="alert">
            {error}
          </Text>
        )}
        <View style={styles.buttons}>
          <Button title="Cancel" kind="secondary" style={styles.button} onPress={onCancel} />
          <Button
            title={confirmLabel ?? 'Save'}
            busy={busy}
            style={styles.button}
            onPress={() => onConfirm(text)}
          />
        </View>
      </SavingContext>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
  card: {
    alignSelf: 'center',
    gap: spacing.md,
    width: '100%',
    maxWidth: 420,
    padding: spacing.xl,
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  title: { fontFamily: fonts.semibold, fontSize: 17, lineHeight: 25, color: colors.text },
  error: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 19, color: colors.danger },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
});
