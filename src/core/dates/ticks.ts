const every = (ms: number) => (update: () => void) => {
  const timer = setInterval(update, ms);
  return () => clearInterval(timer);
};

/**
 * A subscription for `useSyncExternalStore` that fires every minute, to keep shown times current.
 */
export const everyMinute = every(60_000);
/** A subscription that fires every second, for a running clock. */
export const everySecond = every(1000);
