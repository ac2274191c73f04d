import { useEffect } from 'react';

import { markConversationRead } from '../api';
import { isOutbound } from '../outbound';
import type { SmsMessage } from '../sms-message';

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
