import { useSyncExternalStore } from 'react';

export type DialogButton = {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
};

export type Dialog = {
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
  // The second of two quick taps asks the same again.
  const isAsked = waiting.some(
    ({ title, message }) => title === question.title && message === question.message,
  );
  if (isAsked) return Promise.resolve(false);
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

/** Whether something was still to be answered. Resolves once it is. */
export function dialogsClosed(): Promise<boolean> {
  if (!waiting.length) return Promise.resolve(false);
  return new Promise((resolve) => {
    const listener = () => {
      if (waiting.length) return;
      listeners.delete(listener);
      resolve(true);
    };
    listeners.add(listener);
  });
}

/** Answers everything that is still open with a no, or not at all. */
export function dismissAll(): void {
  const unanswered = waiting;
  change([]);
  for (const { buttons, field, leaveOpen, onSessionEnd } of unanswered) {
    field?.answer(null);
    leaveOpen?.();
    onSessionEnd?.();
    buttons.find(isCancel)?.onPress?.();
  }
}

export const isCancel = ({ style }: DialogButton) => style === 'cancel';

/** The dialog that is on the screen. */
export const useOpenDialog = (): Dialog | undefined =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => open,
    () => undefined,
  );

/** Takes a dialog off the screen, so that the next one can open. */
export const closeDialog = ({ id }: Dialog): void =>
  change(waiting.filter((other) => other.id !== id));
