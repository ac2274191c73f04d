/** For `useSyncExternalStore`: a clock on the screen runs. */
export function everySecond(update: () => void) {
  const timer = setInterval(update, 1000);
  return () => clearInterval(timer);
}
