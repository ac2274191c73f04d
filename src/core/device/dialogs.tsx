import { useEffect, useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';
import { Input } from '@/core/ui/input';
import { Layer } from '@/core/ui/layer';

import { useSettled } from './use-settled';

type DialogButton = {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
};

type Dialog = {
  id: number;
  title: string;
  message?: string;
  buttons: DialogButton[];
  /** What happens when nobody chooses, where no button stands for that. */
  leaveOpen?: () => void;
  /** What happens when the session ends before anybody chooses. */
  onSessionEnd?: () => void;
  /** Given for a question with one field; the answer goes to the pressed button. */
  field?: { initial: string; placeholder?: string; answer: (text: string | null) => void };
};

/** Dialogs wait for each other: the next one opens when the one before it is answered. */
let waiting: Dialog[] = [];
let lastId = 0;
/** The one that is on the screen. */
let open: Dialog | undefined;
let holds = 0;
const listeners = new Set<() => void>();

function change(next: Dialog[]) {
  waiting = next;
  if (!open || !waiting.includes(open)) open = holds ? undefined : waiting[0];
  listeners.forEach((listener) => listener());
}

/**
 * Keeps new dialogs back until the returned function is called, for what has to be answered at once
 * and would disappear beneath them.
 */
export function holdDialogs(): () => void {
  holds++;
  return () => {
    holds--;
    change(waiting);
  };
}

/**
 * A message over the whole app, on the phone and in the browser alike, with any number of buttons
 * in the order given. The system back action answers with the cancel button, if there is one.
 * Whoever waits for an answer without such a button hears of the session's end by `onSessionEnd`.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons?: DialogButton[],
  onSessionEnd?: () => void,
): void {
  const shown = buttons?.length ? buttons : [{ text: 'OK' }];
  change([...waiting, { id: ++lastId, title, message, buttons: shown, onSessionEnd }]);
}

/** Asks before something is done. Resolves to true only when the action was chosen. */
export function askToConfirm(question: {
  title: string;
  message?: string;
  action: string;
  cancel: string;
  destructive?: boolean;
}): Promise<boolean> {
  return new Promise((resolve) =>
    showAlert(question.title, question.message, [
      { text: question.cancel, style: 'cancel', onPress: () => resolve(false) },
      {
        text: question.action,
        style: question.destructive ? 'destructive' : undefined,
        onPress: () => resolve(true),
      },
    ]),
  );
}

/** Asks a question whose yes and no both lead on. Resolves to null when the person goes back. */
export function askYesOrNo(question: {
  title: string;
  message: string;
  yes: string;
  no: string;
}): Promise<boolean | null> {
  const { title, message, yes, no } = question;
  return new Promise((resolve) => {
    const buttons = [
      { text: no, onPress: () => resolve(false) },
      { text: yes, onPress: () => resolve(true) },
    ];
    const leaveOpen = () => resolve(null);
    change([...waiting, { id: ++lastId, title, message, buttons, leaveOpen }]);
  });
}

/** Asks for one line of text. Resolves to null when it was cancelled. */
export function askForText(question: {
  title: string;
  message?: string;
  initial?: string;
  placeholder?: string;
  action: string;
  cancel: string;
}): Promise<string | null> {
  return new Promise((resolve) =>
    change([
      ...waiting,
      {
        id: ++lastId,
        title: question.title,
        message: question.message,
        buttons: [{ text: question.cancel, style: 'cancel' }, { text: question.action }],
        field: {
          initial: question.initial ?? '',
          placeholder: question.placeholder,
          answer: resolve,
        },
      },
    ]),
  );
}

/** Answers everything that is still open with a no, or not at all. */
function dismissAll(): void {
  const unanswered = waiting;
  change([]);
  for (const { buttons, field, leaveOpen, onSessionEnd } of unanswered) {
    field?.answer(null);
    leaveOpen?.();
    onSessionEnd?.();
    buttons.find(isCancel)?.onPress?.();
  }
}

const isCancel = ({ style }: DialogButton) => style === 'cancel';

/** Draws the dialogs. Mounted once, in the root layout. */
export function DialogHost() {
  const { token } = useAuth();
  // What one session asked is not for the next one to answer.
  useEffect(
    () => () => {
      dismissAll();
      // What failed as the session ended says so a moment later.
      if (token) setTimeout(dismissAll);
    },
    [token],
  );

  const dialog = useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => open,
    () => undefined,
  );
  // A modal of its own for each dialog, so that it opens above the sheets that are already there.
  return dialog ? <DialogView key={dialog.id} dialog={dialog} /> : null;
}

function DialogView({ dialog }: { dialog: Dialog }) {
  const { st } = useThemeStyles(styles);
  const [text, setText] = useState(dialog.field?.initial ?? '');
  const settled = useSettled();
  const cancel = dialog.buttons.find(isCancel);
  const inRow = dialog.buttons.length <= 2;

  const close = () => change(waiting.filter(({ id }) => id !== dialog.id));
  const answer = (button: DialogButton) => {
    close();
    dialog.field?.answer(isCancel(button) ? null : text);
    button.onPress?.();
  };
  const goBack = () => {
    const way = cancel ?? (dialog.buttons.length === 1 ? dialog.buttons[0] : undefined);
    if (way) return answer(way);
    if (!dialog.leaveOpen) return;
    close();
    dialog.leaveOpen();
  };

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
    // Halves, unless one needs more to stay on its line.
    actionInRow: { flexGrow: 1, flexShrink: 1, minWidth: '40%' },
    pressed: { backgroundColor: C.accentSoft },
    actionText: { fontSize: 16, fontWeight: '600', color: C.accent, textAlign: 'center' },
    cancelText: { fontWeight: '400', color: C.muted },
    destructiveText: { color: dangerColor(C) },
  }) as const;
