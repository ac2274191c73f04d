import { useState } from 'react';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useRouter } from '@/corvane/kit/navigation/router';
import type { ClockLocationState } from '@/corvane/live/clock/clock-location-provider';
import type { ClockConsent } from '@/corvane/live/clock/consent';
import { ensureLocationPermission } from '@/corvane/live/clock/location';
import {
  actionErrorMessage,
  dailyReportRoute,
  isConsentRequiredError,
  readDailyReportRequirement,
} from '@/corvane/live/clock/refusals';
import {
  getConsentStatus,
  startClock,
  submitTimeTrackingConsent,
} from '@/corvane/live/clock/time-entries';

const NO_LOCATION =
  'Location permission is required to clock in. Enable it in your device settings and try again.';

/** What the buttons of the clock do, and what stands in their way: consent, and the day's report. */
export function useClockActions({ clock, refreshing, refresh }: ClockLocationState) {
  const router = useRouter();
  const { busy, run } = useOneAtATime();
  const [problem, setProblem] = useState<{ text: string; during: string } | null>(null);
  const [running, setRunning] = useState<string | null>(null);
  const [notice, setNotice] = useState<{ version: string | null } | null>(null);
  const during = `${clock?.id} ${clock?.status}`;

  const tell = (text: string) => setProblem({ text, during });
  const fail = (failure: unknown) => {
    tell(actionErrorMessage(failure));
    // The answer may be all that was lost, or another phone was quicker.
    refresh(true);
  };
  const act = (action: () => Promise<void>, refused: (failure: unknown) => unknown) =>
    run(async () => {
      setProblem(null);
      await action().catch(refused);
    });

  const checkIn = async () => {
    if (!(await ensureLocationPermission())) return tell(NO_LOCATION);
    await startClock();
    refresh();
  };
  const handleCheckIn = () =>
    act(checkIn, async (failure) => {
      if (!isConsentRequiredError(failure)) return fail(failure);
      const status = await getConsentStatus().catch(() => null);
      setNotice({ version: status?.consent_version ?? null });
    });

  const runClockAction = (name: string, action: () => Promise<void>) => {
    setRunning(name);
    return act(
      async () => {
        await action();
        refresh();
      },
      (failure) => {
        const report = readDailyReportRequirement(failure);
        if (report) router.push(dailyReportRoute(report));
        else fail(failure);
      },
    );
  };

  const confirmConsent = (consent: ClockConsent) =>
    act(async () => {
      await submitTimeTrackingConsent(consent);
      await startClock();
      refresh();
    }, fail).then(() => setNotice(null));

  return {
    /** Until the entry is read again, its buttons would repeat what was just done. */
    busy: busy || refreshing,
    /** The one that is under way, of several to choose from. */
    running: busy ? running : null,
    /** Why the last action failed, for as long as the clock stands where it stood then. */
    problem: problem?.during === during ? problem.text : null,
    notice,
    closeNotice: () => setNotice(null),
    handleCheckIn,
    runClockAction,
    confirmConsent,
  };
}

export type ClockActions = ReturnType<typeof useClockActions>;
