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

/** The titles of the failure alert, for a user who has left the clock screen. */
const FAILED = {
  start: 'You are not clocked in',
  consent: 'You are not clocked in',
  break: 'Your break has not started',
  resume: 'Your break has not ended',
  finish: 'You are not clocked out',
};

/**
 * How long an action stays busy waiting for the clock's refetch, in ms, so that it isn't sent
 * twice.
 */
const PATIENCE = 20_000;

/**
 * The daily report that the server requires before a clock action. Null for a check-in, which only
 * shows the server's error.
 */
const reportDue = (action: string, failure: unknown) =>
  action === 'start' || action === 'consent' ? null : readDailyReportRequirement(failure);

/**
 * The actions of the time clock's buttons, and what they may require first: location consent or the
 * daily report.
 */
export function useClockActions(clock: ClockEntry | null) {
  const router = useRouter();
  const { busy, running, failed, forget, run } = useJobs<string>('time clock', 'Time Clock');
  const stand = `${clock?.id} ${clock?.status}`;

  const runClockAction = (name: keyof typeof FAILED, action: () => Promise<void>) => {
    const space = getWorkstationId();
    if (failed) forget(failed);
    // Refetch the clock even if the action failed: another phone may have changed it first.
    const act = () =>
      action()
        .finally(tellNews)
        .then(() => newsRead(PATIENCE));
    void run(name, act, FAILED[name], {
      content: stand,
      whyNot: actionErrorMessage,
      inline: (failure) => {
        const report = reportDue(name, failure);
        if (report) router.push(dailyReportRoute(report));
        return !report;
      },
      open: (failure) => {
        const report = reportDue(name, failure);
        const route = report && `/reports/daily?report_id=${report.reportId ?? ''}`;
        if (space) openInSpace({ space, route: route ?? '/time-tracking' });
      },
    });
  };

  // The consent prompt stays until the user answers it, even after leaving and returning.
  const asksConsent = running === 'consent' || isConsentRequiredError(failed?.failure);
  const consent = useFetched(['clock consent'], getConsentStatus, '', asksConsent);
  const isTold = !asksConsent && !(failed && reportDue(failed.name, failed.failure));

  return {
    busy,
    /** The name of the clock action in flight. */
    running,
    /** Why the last action failed. Null once the clock's entry or status has changed. */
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
