import { newsRead, tellNews } from '@/core/api/news';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { openInSpace } from '@/corvane/kit/navigation/open-in-space';
import { useRouter } from '@/corvane/kit/navigation/router';
import type { ClockEntry } from '@/corvane/live/clock/clock-entry';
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

/** The title of the message for who has left the clock when it fails. */
const FAILED = {
  start: 'You are not clocked in',
  consent: 'You are not clocked in',
  break: 'Your break has not started',
  resume: 'Your break has not ended',
  finish: 'You are not clocked out',
};

/** Once it is known that the clock has changed, nobody presses the button for that again. */
const PATIENCE = 20_000;

/** What the buttons of the clock do, and what stands in their way: consent, and the day's report. */
export function useClockActions(clock: ClockEntry | null) {
  const router = useRouter();
  const { busy, running, failed, forget, run } = useJobs<string>('time clock', 'Time Clock');
  const stand = `${clock?.id} ${clock?.status}`;

  const runClockAction = (name: keyof typeof FAILED, action: () => Promise<void>) => {
    const space = getWorkstationId();
    if (failed) forget(failed);
    // Where it is refused, another phone was quicker.
    const act = () =>
      action()
        .finally(tellNews)
        .then(() => newsRead(PATIENCE));
    void run(name, act, FAILED[name], {
      content: stand,
      whyNot: actionErrorMessage,
      inline: (failure) => {
        const report = readDailyReportRequirement(failure);
        if (report) router.push(dailyReportRoute(report));
        return !report;
      },
      open: (failure) => {
        const report = readDailyReportRequirement(failure);
        const route = report && `/reports/daily?report_id=${report.reportId ?? ''}`;
        if (space) openInSpace({ space, route: route ?? '/time-tracking' });
      },
    });
  };

  // Who is asked for consent is asked until they answer, also when they come back to the clock.
  const asksConsent = running === 'consent' || isConsentRequiredError(failed?.failure);
  const consent = useFetched(['clock consent'], getConsentStatus, '', asksConsent);
  const isTold = !asksConsent && !readDailyReportRequirement(failed?.failure);

  return {
    busy,
    /** The one that is under way, of several to choose from. */
    running,
    /** Why the last action failed, for as long as the clock stands where it stood then. */
    problem: failed?.content === stand && isTold ? failed.why : null,
    asksConsent,
    consentVersion: consent.data?.consent_version,
    refuseConsent: () => failed && forget(failed),
    handleCheckIn: () =>
      runClockAction('start', async () => {
        const start = inThisSpace(startClock);
        if (!(await ensureLocationPermission())) throw new Error(NO_LOCATION);
        await start();
      }),
    runClockAction,
    confirmConsent: (answer: ClockConsent) =>
      runClockAction('consent', async () => {
        const start = inThisSpace(startClock);
        await submitTimeTrackingConsent(answer);
        await start();
      }),
  };
}

export type ClockActions = ReturnType<typeof useClockActions>;
