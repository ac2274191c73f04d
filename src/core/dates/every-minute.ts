/** For `useSyncExternalStore`: what a screen says of the time keeps up with it. */
export function everyMinute(update: () => void) {
  const timer = setInterval(update, 60_000);
  return () => clearInterval(timer);
}
