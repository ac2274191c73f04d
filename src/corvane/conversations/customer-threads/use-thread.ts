import { useCallback, useEffect, useState } from 'react';

import { useForeground } from '@/core/device/foreground';
import { useIsFocused } from '@/corvane/kit/navigation/router';

import { getMessageThread } from './api';
import {
  keepingObjects,
  mergeKeepingSent,
  mergePreservingEmails,
  sameEntries,
} from './merge-thread';
import type { SmsMessage } from './sms-message';

export const THREAD_POLL_MS = 3000;

const NOTHING = { messages: [] as SmsMessage[], read: false, failed: false };

/**
 * The entries of one contact's thread with one company number, kept fresh while somebody can
 * see them. With an address their e-mails are among them, read once and then kept.
 */
export function useThread(
  phone: string | null,
  companyNumber?: string | null,
  email?: string | null,
  interval = THREAD_POLL_MS,
) {
  const focused = useIsFocused();
  const inForeground = useForeground();
  const isSeen = focused && inForeground;
  const [reloads, setReloads] = useState(0);
  // Another contact's entries, or those of another number, have no place here.
  const subject = JSON.stringify([phone || null, companyNumber || null]);
  const [thread, setThread] = useState({ ...NOTHING, subject });
  if (thread.subject !== subject) setThread({ ...NOTHING, subject });

  const setMessages = useCallback(
    (change: (messages: SmsMessage[]) => SmsMessage[]) =>
      setThread((now) => {
        if (now.subject !== subject) return now;
        const messages = keepingObjects(now.messages, change(now.messages));
        const same = now.read && !now.failed && sameEntries(now.messages, messages);
        return same ? now : { subject, messages, read: true, failed: false };
      }),
    [subject],
  );

  const refetch = useCallback(() => setReloads((count) => count + 1), []);

  const asked = !!phone || !!email;
  useEffect(() => {
    if (!isSeen || !asked) return;
    let ended = false;
    let asking = false;
    let mailsMissing = !!email;
    const read = async (withEmail: boolean) => {
      if (asking) return;
      asking = true;
      const contact = phone ?? '';
      const options = { email: withEmail ? email : null };
      const merge = withEmail ? mergeKeepingSent : mergePreservingEmails;
      try {
        const fetched = await getMessageThread(contact, companyNumber, options);
        if (!ended) setMessages((current) => merge(current, fetched));
        if (withEmail) mailsMissing = false;
      } catch {
        // The next poll tries again.
        if (!ended) {
          setThread((now) => (now.read ? now : { ...now, read: true, failed: true }));
        }
      }
      asking = false;
    };
    // Mails take the server longer: what was written on the phone doesn't wait for them.
    const poll = async () => {
      await read(false);
      if (!ended && mailsMissing) await read(true);
    };
    const timer = setInterval(() => void poll(), interval);
    void poll();
    return () => {
      ended = true;
      clearInterval(timer);
    };
  }, [isSeen, asked, phone, companyNumber, email, interval, reloads, setMessages]);

  return {
    messages: thread.messages,
    /** For what the screen itself has sent: it stays until the server shows it. */
    setMessages,
    loading: asked && !thread.read,
    /** Nothing could be read of this thread so far. */
    failed: thread.failed,
    refetch,
  };
}
