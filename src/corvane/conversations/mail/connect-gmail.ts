import { api, CHANGES_NOTHING } from '@/core/api/client';
import { tellNews } from '@/core/api/news';
import { isWebAddress } from '@/core/device/link-rules';
import { openSignInPage, returnLink } from '@/core/device/sign-in-page';

import { authUrlOf } from './gmail-api';

/**
 * Lets a person connect their mailbox on Google's own page, from which they come back to the firm's
 * mail. Resolves to false where the server names no such page, else once it is closed.
 */
export async function connectGmail(): Promise<boolean> {
  const return_url = returnLink('/business/email', { provider: 'gmail' });
  const { data: body } = await api.post(
    'admin/user-gmail/redirect',
    { return_url },
    CHANGES_NOTHING,
  );
  const address = authUrlOf(body);
  if (!isWebAddress(address)) return false;
  await openSignInPage(address, return_url);
  tellNews();
  return true;
}
