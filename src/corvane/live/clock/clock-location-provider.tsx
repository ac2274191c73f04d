import { replaceEqualDeep } from '@tanstack/react-query';
import {
  createContext,
  use,
  useCallback,
  useEffect,
  useMemo,
  useState,
  type PropsWithChildren,
} from 'react';

import { useAuth } from '@/corvane/kit/session/use-auth';

import { isTrackingActive, type ClockEntry } from './clock-entry';
import { actionErrorMessage } from './refusals';
import { getOpenEntry } from './time-entries';
import { useLocationSharing } from './use-location-sharing';

const READ_INTERVAL = 45_000;

type Reading = {
  /** The member's open entry. */
  clock: ClockEntry | null;
  /** Until the first read has ended, well or not. */
  loading: boolean;
  refreshing: boolean;
  error: string | null;
};

export type ClockLocationState = Reading & {
  trackingActive: boolean;
  /** Whether the phone's place is known and being reported. */
  locationSharing: boolean;
  refresh: (silent?: boolean) => void;
};

const UNREAD: Reading = { clock: null, loading: true, refreshing: false, error: null };

const ClockLocationContext = createContext<ClockLocationState | null>(null);

/** Null outside the provider. */
export const useClockLocation = (): ClockLocationState | null => use(ClockLocationContext);

/** Keeps the member's open clock entry current, and reports the phone's place while they work. */
export function ClockLocationProvider({ children }: PropsWithChildren) {
  const { token } = useAuth();
  const [reading, setReading] = useState(UNREAD);
  const [round, setRound] = useState(0);

  useEffect(() => {
    let ended = false;
    // An answer equal to the one before keeps its objects, so that nothing is drawn again.
    const take = (news: Partial<Reading>) => {
      if (ended) return;
      const settled = { ...news, loading: false, refreshing: false };
      setReading((before) => replaceEqualDeep(before, { ...before, ...settled }));
    };
    if (!token) {
      take({ clock: null, error: null });
      return;
    }
    const read = () =>
      getOpenEntry()
        .then((clock) => take({ clock, error: null }))
        .catch((failure) => take({ error: actionErrorMessage(failure) }));
    void read();
    const timer = setInterval(read, READ_INTERVAL);
    return () => {
      ended = true;
      clearInterval(timer);
    };
  }, [token, round]);

  const refresh = useCallback((silent = false) => {
    if (!silent) setReading((before) => ({ ...before, refreshing: true }));
    setRound((before) => before + 1);
  }, []);

  const trackingActive = isTrackingActive(reading.clock);
  const reported = token && trackingActive ? reading.clock?.id : undefined;
  const locationSharing = useLocationSharing(reported);

  const state = useMemo(
    () => ({ ...reading, trackingActive, locationSharing, refresh }),
    [reading, trackingActive, locationSharing, refresh],
  );
  return <ClockLocationContext value={state}>{children}</ClockLocationContext>;
}
