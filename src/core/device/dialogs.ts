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
  /** Called when the user dismisses a dialog that has no cancel button. */
  leaveOpen?: () => void;
  /** Called if the session ends while the dialog is unanswered. */
  onSessionEnd?: () => void;
  /** Set for a prompt with a text field. `answer` gets the text, or null on cancel. */
  field?: { initial: string; placeholder?: string; answer: (text: string | null) => void };
};

/** The dialog queue: each dialog opens when the previous one is closed. */
let waiting: Dialog[] = [];
let lastId = 0;
/** The dialog on screen. */
let open: Dialog | undefined;
let holds = 0;
const listeners = new Set<() => void>();

function change(next: Dialog[]) {
  waiting = next;
  if (!open || !waiting.includes(open)) open = holds ? undefined : waiting[0];
  listeners.forEach((listener) => listener());
}

/**
 * Holds back new dialogs until the returned function is called, so that they don't cover something
 * urgent, such as an incoming call.
 */
export function holdDialogs(): () => void {
  holds++;
  return () => {
    holds--;
    change(waiting);
  };
}

/**
 * Shows an alert over the whole app, on the phone and in the browser. The system Back action
 * presses the cancel button, if there is one. `onSessionEnd` is called if the session ends before
 * an answer.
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

/** Asks for confirmation. Resolves to true only if the user chose the action. */
export function askToConfirm(question: {
  title: string;
  message?: string;
  action: string;
  cancel: string;
  destructive?: boolean;
}): Promise<boolean> {
  // A double tap would queue the same question twice.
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

/**
 * Asks a question in which neither answer means cancel. Resolves to null if the user presses Back.
 */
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

/** Waits until no dialog is open or queued. Resolves to whether there was one. */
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

/** Cancels all open and queued dialogs. */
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

/** Closes a dialog, so that the next queued one can open. */
export const closeDialog = ({ id }: Dialog): void =>
  change(waiting.filter((other) => other.id !== id));
