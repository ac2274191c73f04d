/*
 * Builds the one-line summaries of texts and mails, with the parts in a fixed order and a dot
 * between them.
 */
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { formatMessageTime } from '@/corvane/kit/format/time-labels';
import { joined } from '@/corvane/kit/format/words';

import { deliveryState, type DeliveryState } from '../delivery-state';
import { emailSender, senderLabel, staffName, type ThreadContact } from './sender';

/**
 * A scheduled text reads 'Sent' here, while DeliveryTicks shows 'Scheduled' for it.
 */
const STATUS: Record<DeliveryState, string> = {
  read: 'Read',
  failed: 'Not delivered',
  sending: 'Sending',
  delivered: 'Delivered',
  sent: 'Sent',
  scheduled: 'Sent',
};

/** The details shown on a tap on a text: sender, channel, number, delivery status and time. */
export function textDetails(entry: SmsMessage, own: boolean, contact: ThreadContact): string {
  const channel = entry.channel?.toLowerCase();
  // The number is the firm's in both directions: its own texts come from it and the customer's go
  // to it.
  const via =
    channel === 'email' ? entry.from_email : formatPhoneDisplay(own ? entry.from : entry.to);
  return joined(
    [
      own ? staffName(entry) || 'Team' : senderLabel(entry, contact),
      channel === 'email' ? 'Email' : channel === 'whatsapp' ? 'WhatsApp' : 'SMS',
      via && `via ${via}`,
      own ? STATUS[deliveryState(entry)] : 'Received',
      formatMessageTime(entry.created_at),
    ],
    ' · ',
  );
}

/**
 * Direction alone decides between 'Sent' and 'Received', since a mail's delivery state isn't
 * looked at.
 */
export const emailDetails = (entry: SmsMessage, own: boolean, contact: ThreadContact): string =>
  joined(
    [
      emailSender(entry, own, contact),
      'Email',
      entry.from_email && `via ${entry.from_email}`,
      own ? 'Sent' : 'Received',
      formatMessageTime(entry.created_at),
    ],
    ' · ',
  );
