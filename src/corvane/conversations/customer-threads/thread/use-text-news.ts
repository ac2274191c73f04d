/*
 * Follows push notifications while the screen is focused and reports those about a text from one
 * contact, comparing normalized numbers.
 */
import { useEffect, useEffectEvent } from 'react';

import { push } from '@/core/device/push';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import { useIsFocused } from '@/corvane/kit/navigation/router';
import type { BusinessPushData } from '@/corvane/live/push/quick-reply';

/** Calls `onNews` on a push notification of a text from `phone`, while the screen is focused. */
export function useTextNews(phone: string, onNews: () => void) {
  const focused = useIsFocused();
  // Calls the latest `onNews` without resubscribing when the callback changes.
  const tell = useEffectEvent(onNews);
  const contact = normalizePhone(phone);

  useEffect(() => {
    if (!focused || !contact) return;
    return push?.follow({
      received: ({ data }) => {
        if (isTextFrom(contact, data)) tell();
      },
    });
  }, [focused, contact]);
}

function isTextFrom(contact: string, data: BusinessPushData): boolean {
  if (!/sms|mms/i.test(String(data.type ?? ''))) return false;
  // The first field that isn't null or undefined decides; an empty `contact_phone` doesn't fall
  // through to `from`.
  return normalizePhone(data.contact_phone ?? data.from ?? data.phone) === contact;
}
