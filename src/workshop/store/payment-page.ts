type Places = {
  /** The host of Stripe's payment page. */
  host?: string;
  /** The origin of the payment page for test purchases, such as "http://localhost:4600". */
  trialOrigin?: string;
};

/**
 * Creates a function that checks whether a URL is a trusted payment page, on which users may enter
 * their card.
 */
export const paymentPageCheck =
  ({ host, trialOrigin }: Places) =>
  ({ protocol, hostname, port, username, password }: URL): boolean => {
    if (username || password) return false;
    if (host && protocol === 'https:' && hostname === host && !port) return true;
    return `${protocol}//${hostname}${port && `:${port}`}` === trialOrigin;
  };
