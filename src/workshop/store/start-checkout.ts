import { api } from '@/core/api/client';
import { API_ROOT, SANITISED_ROOT } from '@/core/api/roots';
import { clearPref, getPref, setPref } from '@/core/api/storage';
import { build } from '@/core/build';
import { randomId } from '@/core/device/random-id';

import { loadOrder } from './api';
import { makeCheckout } from './checkout';
import { paymentPageCheck } from './payment-page';

/** A build without a configured server uses the stand-in server, which has its own payment page. */
const trialOrigin = build.checkoutTrialOrigin || (build.apiRoot ? undefined : API_ROOT);

/** Requests the payment page for a product. Safe to retry: the product isn't ordered twice. */
export const startCheckout = makeCheckout({
  store: { get: getPref, set: setPref, delete: clearPref },
  client: {
    loadOrder,
    send: async (purchase) => (await api.post('public/velmora/store/checkout', purchase)).data,
  },
  newKey: randomId,
  isPaymentPage: paymentPageCheck({ host: build.checkoutHost, trialOrigin }),
  server: SANITISED_ROOT,
});
