type Places = {
  /** The host of the card checkout. */
  host?: string;
  /** Where purchases are only tried out, such as "http://localhost:4600". */
  trialOrigin?: string;
};

/** Tells whether an address is one where people may be sent to type in their card. */
export const paymentPageCheck =
  ({ host, trialOrigin }: Places) =>
  ({ protocol, hostname, port, username, password }: URL): boolean => {
    if (username || password) return false;
    if (host && protocol === 'https:' && hostname === host && !port) return true;
    return `${protocol}//${hostname}${port && `:${port}`}` === trialOrigin;
  };
