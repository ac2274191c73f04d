const every = (ms: number) => (update: () => void) => {
  const timer = setInterval(update, ms);
  return () => clearInterval(timer);
};

/** For `useSyncExternalStore`: what a screen says of the time keeps up with it. */
export const everyMinute = every(60_000);
/** The same for a clock that runs on the screen. */
export const everySecond = every(1000);
