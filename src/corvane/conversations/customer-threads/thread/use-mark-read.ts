/*
 * Takes the last inbound entry of a thread, remembers its id while the screen is in front, and on
 * a new id clears the cached unread count at once, then tells the server.
 */
import { useEffect, useState } from 'react';

import { useInFront } from '@/core/navigation/use-in-front';
import { markConversationRead } from '@/corvane/conversations/customer-threads/api';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';

import { isOutbound } from '../outbound';
import { showAsRead } from '../use-communications';

/** Marks a contact's messages to one company number as read, once the thread is in front. */
export function useMarkRead(
  phone: string,
  companyNumber: string,
  entries: SmsMessage[],
  companyPhones: string[],
) {
  const received = entries.findLast((entry) => !isOutbound(entry, companyPhones))?.id;
  const inFront = useInFront();
  const [seen, setSeen] = useState<typeof received>();
  // Behind another screen `seen` keeps its old value, so a later arrival is marked only on return.
  if (inFront && seen !== received) setSeen(received);
  useEffect(() => {
    if (!phone || seen === undefined) return;
    showAsRead(phone, companyNumber);
    markConversationRead(phone, companyNumber).catch(() => undefined);
  }, [phone, companyNumber, seen]);
}
