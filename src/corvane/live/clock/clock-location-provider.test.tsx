import { act, render } from '@testing-library/react-native';

import { api } from '@/core/api/client';

import {
  ClockLocationProvider,
  useClockLocation,
  type ClockLocationState,
} from './clock-location-provider';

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
  seen.push(useClockLocation()!);
  return null;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('reports the place while working, draws only news, and stops with the session', async () => {
  const entry = { id: 7, check_in: '2025-03-05 14:00:00', status: 'Play', breack_check_ins: [] };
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
  expect(post.mock.calls).toEqual([
    ['admin/time-entries/7/location', { latitude: 41.9, longitude: -87.6 }],
  ]);

  // Whoever has switched the phone's location off is not asked about it every few minutes.
  expect(mockLocate).toHaveBeenCalledWith({ mayShowUserSettingsDialog: false });

  const drawn = seen.length;
  await act(() => jest.advanceTimersByTimeAsync(240_000));
  expect([get.mock.calls.length, post.mock.calls.length, seen.length]).toEqual([6, 2, drawn]);

  get.mockRejectedValueOnce(new Error('No connection'));
  await act(async () => seen.at(-1)!.refresh(true));
  expect(seen.at(-1)).toMatchObject({ clock: entry, error: 'No connection', refreshing: false });

  entry.status = 'Pause';
  await act(async () => seen.at(-1)!.refresh());
  expect(seen.at(-1)).toMatchObject({ error: null, trackingActive: false, locationSharing: false });

  mockSession.token = null;
  rerender(
    <ClockLocationProvider>
      <Reader />
    </ClockLocationProvider>,
  );
  expect(seen.at(-1)).toMatchObject({ clock: null, loading: false });
  const asked = get.mock.calls.length + post.mock.calls.length;
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(get.mock.calls.length + post.mock.calls.length).toBe(asked);
});
