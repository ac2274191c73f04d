/*
 * Renders the provider around a reader component and follows one story under fake timers: first
 * fetch, periodic location reports, a failed refresh, a pause and the end of the session. The
 * steps build on each other by mutating `entry` and `mockSession`, so their order matters.
 */
import { act, render } from '@testing-library/react-native';

import { api, CHANGES_NOTHING } from '@/core/api/client';

import {
  ClockLocationProvider,
  useClockLocation,
  type ClockLocationState,
} from './clock-location-provider';

/**
 * Jest hoists `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with "mock". The test changes the token inside this object, so the next render reads
 * the new value.
 */
const mockSession = { token: 'a' as string | null };
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => mockSession }));
const mockLocate = jest.fn(async (_: object) => ({ coords: { latitude: 41.9, longitude: -87.6 } }));
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getCurrentPositionAsync: (options: object) => mockLocate(options),
}));

const seen: ClockLocationState[] = [];
function Reader() {
  // Adds one state per render, so `seen.at(-1)` is what was rendered last.
  seen.push(useClockLocation()!);
  return null;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('reports the place while working, keeps what is no news, and stops with the session', async () => {
  const entry = { id: 7, check_in: '2025-03-05 14:00:00', status: 'Play', breack_check_ins: [] };
  // Each fetch returns a fresh copy, so the later `toBe(clock)` holds only if equal data keeps the
  // old object.
  const get = jest
    .spyOn(api, 'get')
    .mockImplementation(async () => ({ data: { data: { checkInout: structuredClone(entry) } } }));
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  const { rerender } = render(
    <ClockLocationProvider>
      <Reader />
    </ClockLocationProvider>,
  );
  expect(seen.at(-1)).toMatchObject({ clock: null, loading: true });
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(seen.at(-1)).toMatchObject({ clock: entry, loading: false, locationSharing: true });
  // The location is sent without a refetch of other data.
  const place = { latitude: 41.9, longitude: -87.6 };
  expect(post.mock.calls).toEqual([['admin/time-entries/7/location', place, CHANGES_NOTHING]]);

  // Users who turned off the phone's location aren't asked every few minutes to turn it on.
  expect(mockLocate).toHaveBeenCalledWith({ mayShowUserSettingsDialog: false });

  const { clock } = seen.at(-1)!;
  await act(() => jest.advanceTimersByTimeAsync(240_000));
  // Fetches at 0, 45, 90, 135, 180 and 225 seconds make 6; reports at 0 and 240 seconds make 2.
  expect([get.mock.calls.length, post.mock.calls.length]).toEqual([6, 2]);
  expect(seen.at(-1)!.clock).toBe(clock);

  const readAgain = (silent: boolean) =>
    act(() => {
      seen.at(-1)!.refresh(silent);
      return jest.advanceTimersByTimeAsync(0);
    });
  get.mockRejectedValueOnce(new Error('No connection'));
  await readAgain(true);
  // A failed refresh sets the error but keeps the entry read before.
  expect(seen.at(-1)).toMatchObject({ clock: entry, error: 'No connection', refreshing: false });

  entry.status = 'Pause';
  await readAgain(false);
  expect(seen.at(-1)).toMatchObject({ error: null, trackingActive: false, locationSharing: false });

  mockSession.token = null;
  rerender(
    <ClockLocationProvider>
      <Reader />
    </ClockLocationProvider>,
  );
  expect(seen.at(-1)).toMatchObject({ clock: null, loading: false });
  // Counted after the session ended. Polling every 45 seconds would add 13 fetches in the ten
  // minutes that follow.
  const asked = get.mock.calls.length + post.mock.calls.length;
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(get.mock.calls.length + post.mock.calls.length).toBe(asked);
});
