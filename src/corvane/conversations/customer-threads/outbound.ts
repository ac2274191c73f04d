import { normalizePhone } from '@/corvane/kit/format/phone-numbers';

import type { SmsMessage } from './sms-message';

/** Whether the firm sent an entry. Its `direction` takes precedence over its sender. */
export function isOutbound(entry: SmsMessage, companyNumbers: string[]): boolean {
  const direction = entry.direction?.toLowerCase() ?? '';
  if (direction.includes('out')) return true;
  if (direction.includes('in')) return false;
  if (entry.admin?.id) return true;
  const from = normalizePhone(entry.from);
  return !!from && companyNumbers.some((number) => normalizePhone(number) === from);
}
