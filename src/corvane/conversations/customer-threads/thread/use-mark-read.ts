import { useEffect } from 'react';

import { markConversationRead } from '@/corvane/live/phone/api';
import type { SmsMessage } from '@/corvane/live/phone/sms-message';

import { isOutbound } from '../outbound';

/** Marks a conversation as read when it opens, and again with all that arrives while one looks. */
export function useMarkRead(
  phone: string,
  companyNumber: string | undefined,
  entries: SmsMessage[],
  companyPhones: string[],
) {
  const received = entries.findLast((entry) => !isOutbound(entry, companyPhones))?.id;
  useEffect(() => {
    if (phone) markConversationRead(phone, companyNumber).catch(() => undefined);
  }, [phone, companyNumber, received]);
}
