type Timing = { rnStartupTiming?: { initializeRuntimeStart?: number | null } };

/**
 * The longest plausible startup, in ms. Beyond it, a notification had started the script before the
 * app was opened.
 */
const LONGEST_START = 10_000;

/** How long ago the app was opened, in milliseconds: its script takes a while to load. */
export function sinceOpened(): number {
  const opened = (performance as Timing).rnStartupTiming?.initializeRuntimeStart;
  const passed = opened == null ? 0 : performance.now() - opened;
  return passed < LONGEST_START ? passed : 0;
}
