import { api } from '@/core/api/client';
import { API_ROOT, SANITISED_ROOT } from '@/core/api/roots';
import { clearPref, getPref, setPref } from '@/core/api/storage';
import { build } from '@/core/build';
import { randomId } from '@/core/device/random-id';

import { loadOrder } from './api';
import { makeCheckout } from './checkout';
import { paymentPageCheck } from './payment-page';

/** A build that names no server is for the stand-in, which has a payment page of its own. */
const trialOrigin = build.checkoutTrialOrigin || (build.apiRoot ? undefined : API_ROOT);

/** Asks the store for the page where the product is paid. Safe to repeat: it never buys twice. */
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
