type Timing = { rnStartupTiming?: { initializeRuntimeStart?: number | null } };

/**
 * The longest plausible start-up, in ms. If more time has passed, a notification had started the
 * JavaScript before the user opened the app.
 */
const LONGEST_START = 10_000;

/**
 * The time since the user opened the app, in ms. Includes the time in which the JavaScript was
 * loading.
 */
export function sinceOpened(): number {
  const opened = (performance as Timing).rnStartupTiming?.initializeRuntimeStart;
  const passed = opened == null ? 0 : performance.now() - opened;
  return passed < LONGEST_START ? passed : 0;
}
