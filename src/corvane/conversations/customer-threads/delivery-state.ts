/*
 * Reduces a message's raw status to one of six states: `delivery_status` goes before `status`,
 * case is ignored, and unknown or missing values count as 'sending'.
 */
import type { SmsMessage } from './sms-message';

export type DeliveryState = 'failed' | 'read' | 'delivered' | 'sent' | 'scheduled' | 'sending';

export function deliveryState(entry: SmsMessage): DeliveryState {
  const state = (entry.delivery_status || entry.status || '').toLowerCase();
  switch (state) {
    case 'failed':
    case 'undelivered':
      return 'failed';
    case 'read':
    case 'delivered':
    case 'sent':
    case 'scheduled':
      return state;
    default:
      return 'sending';
  }
}
