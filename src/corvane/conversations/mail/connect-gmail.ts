import { api, CHANGES_NOTHING } from '@/core/api/client';
import { tellNews } from '@/core/api/news';
import { isWebAddress } from '@/core/device/link-rules';
import { openSignInPage, returnLink } from '@/core/device/sign-in-page';

import { authUrlOf } from './gmail-api';

/**
 * Opens Google's consent page, which returns to the firm's mail screen. Resolves once the page is
 * closed, or to false if the server returns no URL.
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
