/*
 * Runs the real `BusinessLayout` with a fake server, socket and router, and checks that a closed
 * area leaves nothing running. The adapter records each request and holds back those for orders,
 * so a test can answer them after the workstation has changed. `leftovers()` then collects what is
 * still alive and is compared with `NOTHING`. The arrays, counters and flags here are shared by
 * all tests, so each test resets those it depends on.
 */
import { QueryClientProvider, useQuery as useCached } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { AppState, Text } from 'react-native';

import { api } from '@/core/api/client';
import { setToken } from '@/core/api/storage';
import { secureStore } from '@/core/device/secure-store';
// eslint-disable-next-line no-restricted-imports -- the area runs inside the members' cache
import { queryClient as appQueryClient } from '@/core/query/query-client';
import { AuthProvider } from '@/core/session/auth-provider';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';
import { queryClient } from '@/corvane/kit/data/query-client';
import { useQuery } from '@/corvane/kit/data/use-query';
import {
  connectChatSocket,
  disconnectChatSocket,
  getChatSocket,
} from '@/corvane/live/chat-socket/chat-socket';

import { BusinessLayout } from './business-layout';

jest.mock('@/core/device/push', () => ({ push: null }));
/**
 * Event names in the order in which handlers were attached. The `mock` prefix is required: Jest
 * moves `jest.mock` calls to the top and lets their factories use only outer variables named like
 * this.
 */
const mockHeard: string[] = [];
jest.mock('socket.io-client', () => ({
  io: () => ({
    on: (event: string) => mockHeard.push(event),
    off: jest.fn(),
    emit: jest.fn(),
    disconnect: jest.fn(),
  }),
}));

const mockLeft = jest.fn();
/**
 * Stands for whether the area is in front. Changing it doesn't render anything by itself; a
 * rerender has to follow.
 */
let mockInFront = true;
jest.mock('@/corvane/kit/navigation/router', () => ({
  router: { dismissTo: (route: string) => mockLeft(route) },
  useIsFocused: () => mockInFront,
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect),
}));

/**
 * A test screen in place of all business screens. It fetches the same path with TanStack Query and
 * with the firm's own `useQuery`.
 */
jest.mock('./business-navigator', () => ({ BusinessNavigator: () => <MockScreen /> }));
/**
 * Shows "no" for each query that has no data yet, so the text tells which of the two caches has
 * been filled.
 */
function MockScreen() {
  const read = async () => (await api.get('admin/orders')).data;
  const cached = useCached({ queryKey: ['orders'], queryFn: read });
  const own = useQuery<string>('admin/orders');
  return <Text>{`${cached.data ?? 'no'} and ${own.data ?? 'no'} orders`}</Text>;
}

/**
 * Only 4 and 5 have a queue in `waiting`. Workstation 1 is the one that makes the layout leave, so
 * no orders are requested for it.
 */
const spaces = [
  { id: 1, company_name: 'Velmora' },
  { id: 4, company_name: 'Chicago' },
  { id: 5, company_name: 'Factory' },
];
const answers: Record<string, unknown> = {
  '/user-profile': { userData: { id: 14, person: { id: 104 } } },
  '/admin/header-data': { data: { workstations: spaces } },
};
/** Pending requests for orders, keyed by workstation. The test answers them. */
const waiting: Record<number, ((data: string) => void)[]> = { 4: [], 5: [] };
let asked: (string | undefined)[] = [];
let sessionEnded = false;
api.defaults.adapter = (config) =>
  new Promise((resolve, reject) => {
    // Recorded before the outcome is decided, so refused requests are counted too.
    asked.push(config.url);
    // From here on each request fails with status 401, as it would with a session the server no
    // longer accepts.
    if (sessionEnded) {
      const response = { status: 401, config } as AxiosResponse;
      return reject(new AxiosError('Refused', undefined, config, undefined, response));
    }
    const answer = (data: unknown) => resolve({ data, status: 200, config } as AxiosResponse);
    // Orders stay open until a test calls the stored function. Other paths are answered at once,
    // with an empty object if `answers` doesn't list them.
    if (config.url === 'admin/orders') waiting[config.params.workstation_id]!.push(answer);
    else answer(answers[config.url!] ?? {});
  });

/**
 * Goes up with each subscription and down with each removal, so 0 means that all of them were
 * removed.
 */
let appStateListeners = 0;
jest.spyOn(AppState, 'addEventListener').mockImplementation(() => {
  appStateListeners += 1;
  return { remove: () => void (appStateListeners -= 1) };
});

/** What the closed business area left behind, such as event handlers, cached data and polling. */
async function leftovers() {
  // Must be read first, because the connection made below would replace what the area left.
  const chatSocket = getChatSocket();
  // Connect again: handlers that weren't removed are attached to the new connection.
  mockHeard.length = 0;
  // Uses the person id from the `/user-profile` answer. 'connect' is filtered out of the result
  // below, so only other handlers count as left behind.
  connectChatSocket(104);
  disconnectChatSocket();
  return {
    chatSocket,
    chatHandlers: mockHeard.filter((event) => event !== 'connect'),
    cachedQueries: queryClient.getQueryCache().getAll().length,
    appStateListeners,
    askedInTenMinutes: await askedInTenMinutes(),
  };
}

const NOTHING: Awaited<ReturnType<typeof leftovers>> = {
  chatSocket: null,
  chatHandlers: [],
  cachedQueries: 0,
  appStateListeners: 0,
  askedInTenMinutes: [],
};

/**
 * Forgets earlier requests, then lets ten minutes (600,000 ms) of fake time pass. Fake timers must
 * be on, and what remains in `asked` comes from polling or other late work.
 */
async function askedInTenMinutes() {
  asked = [];
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  return asked;
}

/**
 * A function rather than a constant: React may skip a rerender that gets the very same element,
 * and then a changed `mockInFront` would go unnoticed.
 */
const app = () => (
  <QueryClientProvider client={appQueryClient}>
    <AuthProvider>
      <BusinessLayout />
    </AuthProvider>
  </QueryClientProvider>
);

test('a change of workstation leaves nothing of the former area behind', async () => {
  jest.useFakeTimers();
  await setToken('a');
  render(app());
  await waitFor(() => expect(mockLeft).toHaveBeenCalledWith('/'));

  await act(() => setWorkstationId(4));
  // Two requests, because each of the two query hooks in `MockScreen` sends its own.
  await waitFor(() => expect(waiting[4]).toHaveLength(2));

  await act(() => setWorkstationId(5));
  await waitFor(() => expect(waiting[5]).toHaveLength(2));
  // These answers belong to the former workstation and arrive late. Neither cache may show them in
  // the new area.
  await act(async () => waiting[4]!.forEach((answer) => answer('Chicago')));
  expect(screen.getByText('no and no orders')).toBeTruthy();
  await act(async () => waiting[5]!.forEach((answer) => answer('Factory')));
  await waitFor(() => screen.getByText('Factory and Factory orders'));
  // Proves that the open area does poll. Without this, the empty request list in `NOTHING` would
  // say nothing about cleaning up.
  expect(await askedInTenMinutes()).toContain('admin/time-entries');

  // The layout already went to '/' at the start of this test, so that call is cleared before the
  // next one is checked.
  mockLeft.mockClear();
  await act(() => setWorkstationId(1));
  expect(mockLeft).toHaveBeenCalledWith('/');
  expect(await leftovers()).toEqual(NOTHING);
});

test('a covered area rests while another space is in force, and comes back with its own', async () => {
  jest.useFakeTimers();
  await setToken('a');
  await setWorkstationId(4);
  // The former test left two answered functions in each queue, and the length check below would
  // pass on them too early.
  waiting[4] = [];
  waiting[5] = [];
  const { rerender } = render(app());
  const show = async (inFront: boolean) => {
    mockInFront = inFront;
    // Renders again so that `useIsFocused` is read anew, then gives effects and short timers 50 ms
    // to finish.
    rerender(app());
    await act(() => jest.advanceTimersByTimeAsync(50));
  };
  await show(true);
  await waitFor(() => expect(waiting[4]).toHaveLength(2));

  await show(false);
  // Changing to 5, back to 4 and to 5 again also covers the moment when the area's own workstation
  // is briefly in force while it is still covered.
  await act(() => setWorkstationId(5));
  await act(() => setWorkstationId(4));
  await act(() => setWorkstationId(5));
  expect(screen.queryByText(/orders/)).toBeNull();
  // Only the two requests from the start are there: the covered area fetched nothing for either
  // workstation.
  expect(waiting).toEqual({ 4: [expect.anything(), expect.anything()], 5: [] });

  await show(true);
  // Coming to the front puts the area's own workstation back in force, instead of moving the area
  // to 5.
  expect(getWorkstationId()).toBe(4);
  expect(screen.getByText(/orders/)).toBeTruthy();
});

test('a session that the server has ended takes its area along', async () => {
  jest.useFakeTimers();
  await setToken('a');
  await setWorkstationId(4);
  waiting[4] = [];
  mockInFront = true;
  render(app());
  await waitFor(() => expect(waiting[4]).toHaveLength(2));

  // Simulates a phone's slow secure storage.
  const { delete: remove } = secureStore;
  // Each deletion takes 20 ms longer, so the session's end stretches over time and anything that
  // still runs meanwhile would show up in `asked`.
  jest.spyOn(secureStore, 'delete').mockImplementation(async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    return remove(key);
  });
  mockLeft.mockClear();
  asked = [];
  sessionEnded = true;
  // Long enough for one poll to be sent and refused and for the delayed deletion to finish.
  await act(() => jest.advanceTimersByTimeAsync(45_100));
  // Exactly one request: the refused poll is neither repeated nor followed by others.
  expect(asked).toEqual(['admin/time-entries']);
  // The area disappears with the session, without a navigation of its own.
  expect(mockLeft).not.toHaveBeenCalled();
  expect(await leftovers()).toEqual(NOTHING);
});
