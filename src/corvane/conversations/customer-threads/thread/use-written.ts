import { useState } from 'react';

import { useDraft } from '@/core/session/use-draft';

/** To which number it goes is typed only where that isn't known. */
const NOTHING = { to: '', text: '' };

/** What is being written to a customer. It stays until it is sent, whoever leaves meanwhile. */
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
    /** Puts a text after what is there, with something in between. */
    add: (text: string, between: string) =>
      change((now) => (now.trim() ? now.trim() + between + text : text)),
    /** Takes the text out of its field, where a second tap finds nothing. */
    take: () => {
      let text = '';
      change((now) => {
        text = now.trim();
        return '';
      });
      return text;
    },
    /** What was written meanwhile is still to be sent. */
    clearSent: (text: string) => change((now) => (now.trim() === text ? '' : now)),
    /** The next new message is for somebody else. */
    forgetNumber: () => setDraft((now) => (now.text ? now : NOTHING)),
  };
}
