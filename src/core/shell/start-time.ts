type Timing = { rnStartupTiming?: { initializeRuntimeStart?: number | null } };

/** Longer ago than this, the script was there before the app was opened: a notification had started it. */
const LONGEST_START = 10_000;

/** How long ago the app was opened, in milliseconds: its script takes a while to load. */
export function sinceOpened(): number {
  const opened = (performance as Timing).rnStartupTiming?.initializeRuntimeStart;
  const passed = opened == null ? 0 : performance.now() - opened;
  return passed < LONGEST_START ? passed : 0;
}
