import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { markConversationRead } from '@/corvane/conversations/customer-threads/api';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';

import { isOutbound } from '../outbound';
import { showAsRead } from '../use-communications';

/** Marks a conversation as read when it opens, and again with all that arrives while one looks. */
export function useMarkRead(
  phone: string,
  companyNumber: string | undefined,
  entries: SmsMessage[],
  companyPhones: string[],
) {
  const received = entries.findLast((entry) => !isOutbound(entry, companyPhones))?.id;
  const client = useQueryClient();
  useEffect(() => {
    if (!phone) return;
    showAsRead(client, phone);
    markConversationRead(phone, companyNumber).catch(() => undefined);
  }, [client, phone, companyNumber, received]);
}
