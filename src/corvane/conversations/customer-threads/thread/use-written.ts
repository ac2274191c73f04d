import { useState } from 'react';

import { useDraft } from '@/core/session/use-draft';

/** The empty draft. `to` is the phone number typed into a new message. */
const NOTHING = { to: '', text: '' };

/** The draft of a message to a customer. It is kept until it is sent, even if the user leaves. */
export function useWritten(thread: string) {
  const { draft, setDraft } = useDraft(`customer ${thread}`, NOTHING);
  const [typedTo, setTypedTo] = useState(draft.to);
  const change = (how: (text: string) => string) =>
    setDraft(({ text }) => ({ to: typedTo, text: how(text) }));

  return {
    text: draft.text,
    typedTo,
    typeTo: (to: string) => {
      setTypedTo(to);
      setDraft((now) => ({ ...now, to }));
    },
    set: (text: string) => change(() => text),
    /** Appends `text` to the draft, separated by `between`. */
    add: (text: string, between: string) =>
      change((now) => (now.trim() ? now.trim() + between + text : text)),
    /** Returns the text and clears the field, so that a double tap doesn't send it twice. */
    take: () => {
      let text = '';
      change((now) => {
        text = now.trim();
        return '';
      });
      return text;
    },
    /** Clears the draft, unless the user changed it while `text` was being sent. */
    clearSent: (text: string) => change((now) => (now.trim() === text ? '' : now)),
    /** Clears the typed number if no text is left, so that the next new message starts empty. */
    forgetNumber: () => setDraft((now) => (now.text ? now : NOTHING)),
  };
}
