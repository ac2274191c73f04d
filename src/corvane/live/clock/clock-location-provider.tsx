import { createContext, use, type PropsWithChildren } from 'react';

import { useReading } from '@/corvane/kit/data/use-fetched';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { isTrackingActive, type ClockEntry } from './clock-entry';
import { actionErrorMessage } from './refusals';
import { getOpenEntry } from './time-entries';
import { useLocationSharing } from './use-location-sharing';

const READ_INTERVAL = 45_000;

export type ClockLocationState = {
  /**
   * The user's open entry in the time clock, if there is one. `known` is true from the first
   * successful fetch on.
   */
  clock: ClockEntry | null;
  known: boolean;
  /** True until the first fetch has succeeded or failed. */
  loading: boolean;
  refreshing: boolean;
  error: string | null;
  trackingActive: boolean;
  /** Whether the phone's location is known and being reported. */
  locationSharing: boolean;
  refresh: (silent?: boolean) => void;
};

const ClockLocationContext = createContext<ClockLocationState | null>(null);

/** The state of the user's time clock and of location reporting. Null outside of the provider. */
export const useClockLocation = (): ClockLocationState | null => use(ClockLocationContext);

/** Provides the user's open time clock entry, and reports the phone's location while they work. */
export function ClockLocationProvider({ children }: PropsWithChildren) {
  const isSignedIn = !!useAuth().token;
  const read = async () => ({ entry: await getOpenEntry() });
  const query = useReading({
    key: ['own clock'],
    read,
    whyNot: actionErrorMessage,
    shown: isSignedIn,
    refetchInterval: READ_INTERVAL,
  });
  const { data, waiting: loading, refreshing, error, refetch: refresh } = query;
  const clock = data?.entry ?? null;

  const trackingActive = isTrackingActive(clock);
  const locationSharing = useLocationSharing(trackingActive ? clock?.id : undefined);

  const reading = { clock, known: !!data, loading, refreshing, error, refresh };
  return (
    <ClockLocationContext value={{ ...reading, trackingActive, locationSharing }}>
      {children}
    </ClockLocationContext>
  );
}
