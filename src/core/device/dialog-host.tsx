/*
 * Shows the open dialog of the queue and carries the user's answer back to whoever asked. The host
 * subscribes to the queue and draws one dialog at a time. A pressed button, a submitted field or
 * the Back action closes the dialog first and then runs its callbacks. Closing lets the next
 * dialog open, unless dialogs are being held back. The host also follows the session's token, and
 * cancels whatever is unanswered when that changes.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';
import { Input } from '@/core/ui/input';
import { Layer } from '@/core/ui/layer';

import {
  closeDialog,
  dismissAll,
  isCancel,
  useOpenDialog,
  type Dialog,
  type DialogButton,
} from './dialogs';
import { useSettled } from './use-settled';

/** Draws the dialogs. Mounted once, in the root layout. */
export function DialogHost() {
  const { token } = useAuth();
  // Dismiss a session's dialogs when it ends, so that the next user doesn't see them.
  useEffect(
    () => () => {
      // This cleanup sees the token that has just ended. After signing out that is the old token;
      // on signing in it is null, so there is no second pass.
      dismissAll();
      // Requests that failed as the session ended show their alerts a tick later.
      if (token) setTimeout(dismissAll);
    },
    [token],
  );

  const dialog = useOpenDialog();
  // A modal of its own for each dialog, so that it opens above the sheets that are already there.
  return dialog ? <DialogView key={dialog.id} dialog={dialog} /> : null;
}

/**
 * The text takes its initial value only on mount, so it relies on the host's `key` to start afresh
 * for each dialog.
 */
function DialogView({ dialog }: { dialog: Dialog }) {
  const { st } = useThemeStyles(styles);
  const [text, setText] = useState(dialog.field?.initial ?? '');
  const settled = useSettled();
  const cancel = dialog.buttons.find(isCancel);
  // One or two buttons share a row; three or more are stacked.
  const inRow = dialog.buttons.length <= 2;

  // The dialog leaves the queue before its callbacks run. Otherwise a callback that asks the same
  // question again would find it still queued, and `askToConfirm` would take it for a duplicate.
  // Cancelling gives the field null, whatever was typed.
  const answer = (button: DialogButton) => {
    closeDialog(dialog);
    dialog.field?.answer(isCancel(button) ? null : text);
    button.onPress?.();
  };
  // Back presses the cancel button, or the only button, so a plain alert is answered with OK. A
  // dialog with several buttons and no cancel uses `leaveOpen`: for `askYesOrNo` that resolves to
  // null. Without `leaveOpen` the dialog stays open.
  const goBack = () => {
    const way = cancel ?? (dialog.buttons.length === 1 ? dialog.buttons[0] : undefined);
    if (way) return answer(way);
    if (!dialog.leaveOpen) return;
    closeDialog(dialog);
    dialog.leaveOpen();
  };

  // Submitting the field presses the last button, so a prompt must list its action last, as
  // `askForText` does. The buttons ignore touches until the dialog has settled, because a second
  // tap meant for the screen below could otherwise answer it.
  return (
    <Layer onClose={goBack}>
      <KeyboardAvoidingView behavior="padding" style={st.backdrop}>
        <View style={st.panel} role="alertdialog" aria-label={dialog.title} aria-modal>
          <ScrollView contentContainerStyle={st.content} keyboardShouldPersistTaps="handled">
            <Text style={st.title}>{dialog.title}</Text>
            {!!dialog.message && <Text style={st.message}>{dialog.message}</Text>}
            {dialog.field && (
              <Input
                style={st.field}
                value={text}
                onChangeText={setText}
                placeholder={dialog.field.placeholder}
                aria-label={dialog.title}
                autoFocus
                onSubmitEditing={() => answer(dialog.buttons.at(-1)!)}
              />
            )}
          </ScrollView>
          <View style={[st.actions, inRow && st.actionsInRow, !settled && st.untouchable]}>
            {dialog.buttons.map((button, i) => (
              <Pressable
                key={i}
                role="button"
                onPress={() => answer(button)}
                style={({ pressed }) => [st.action, inRow && st.actionInRow, pressed && st.pressed]}
              >
                <Text
                  style={[
                    st.actionText,
                    isCancel(button) && st.cancelText,
                    button.style === 'destructive' && st.destructiveText,
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

/**
 * The panel's height is capped and the buttons sit outside the scroll view, so a long message
 * scrolls while they stay in place. `as const` keeps values such as `'center'` as literal types,
 * which the style props need.
 */
const styles = (C: Tema) =>
  ({
    backdrop: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 28,
      backgroundColor: 'rgba(0,0,0,0.6)',
    },
    panel: {
      width: '100%',
      maxWidth: 360,
      maxHeight: '80%',
      overflow: 'hidden',
      borderRadius: 14,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    content: { gap: 8, padding: 22 },
    title: { fontSize: 18, color: C.text },
    message: { fontSize: 15, lineHeight: 21, color: C.muted },
    field: { marginTop: 10, backgroundColor: C.bg },
    actions: { borderTopWidth: 1, borderTopColor: C.border },
    actionsInRow: { flexDirection: 'row' },
    untouchable: { pointerEvents: 'none' },
    action: { minHeight: 50, alignItems: 'center', justifyContent: 'center', padding: 12 },
    // Equal widths, unless a label needs more room to stay on one line.
    actionInRow: { flexGrow: 1, flexShrink: 1, minWidth: '40%' },
    pressed: { backgroundColor: C.accentSoft },
    actionText: { fontSize: 16, fontWeight: '600', color: C.accent, textAlign: 'center' },
    cancelText: { fontWeight: '400', color: C.muted },
    destructiveText: { color: dangerColor(C) },
  }) as const;
