/*
 * Runs the presence provider against a fake server, a fake chat socket and a fake clock, and
 * checks the labels made from presence. `Reader` records what each render sees, so the length of
 * `seen` shows whether an event caused a redraw.
 */
import { act, render } from '@testing-library/react-native';

import { api } from '@/core/api/client';

import { isActiveNow, presenceLabelFor, type PersonPresence } from './person-presence';
import { PresenceProvider, usePresence } from './presence-provider';

const NOW = new Date('2025-03-05T14:00:00Z');
const OWEN = 105;

/**
 * Holds the handlers by event name. Unsubscribing deletes the entry, so an empty object at the end
 * proves that the provider stopped listening.
 */
const mockHandlers: Record<string, (payload: unknown) => void> = {};
jest.mock('@/corvane/live/chat-socket/chat-socket', () => ({
  getChatSocket: () => null,
  onChatEvent: (event: string, handler: () => void) => {
    mockHandlers[event] = handler;
    return () => delete mockHandlers[event];
  },
}));
const mockSession = { token: 'a' as string | null, user: { person: { id: 104 } } };
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => mockSession }));

const seen: PersonPresence[] = [];
function Reader() {
  seen.push(usePresence(String(OWEN)));
  return null;
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  seen.length = 0;
  mockSession.token = 'a';
});
afterEach(() => jest.useRealTimers());

const app = (
  <PresenceProvider>
    <Reader />
  </PresenceProvider>
);

test('only news are drawn, and nothing is left running afterwards', async () => {
  const lastActive = '2025-03-05 13:30:00';
  const get = jest.spyOn(api, 'get').mockImplementation(async () => ({
    data: { data: { online: [String(OWEN), 'x'], last_active: { [OWEN]: lastActive } } },
  }));
  const { rerender } = render(app);
  await act(async () => {});
  expect(seen.at(-1)).toEqual({ online: true, lastSeen: null, lastActive });
  const drawn = seen.length;

  await act(() => jest.advanceTimersByTimeAsync(75_000));
  // None of these is news: person 105 is already online, `at` counts only for someone going
  // offline, the lists match the known ones, and null names nobody.
  await act(async () => {
    mockHandlers.presence_update!({ person_id: OWEN, online: true, at: 'now' });
    mockHandlers.presence_state!({ online: [OWEN], last_seen: {} });
    mockHandlers.presence_update!(null);
  });
  expect(get).toHaveBeenCalledTimes(2);
  expect(seen).toHaveLength(drawn);

  const at = '2025-03-05T14:01:00Z';
  await act(async () => mockHandlers.presence_update!({ person_id: OWEN, online: false, at }));
  expect(seen.at(-1)).toEqual({ online: false, lastSeen: at, lastActive });

  // Signs out. The elements are built anew because React may skip rendering when it gets the same
  // `app` element again.
  mockSession.token = null;
  rerender(
    <PresenceProvider>
      <Reader />
    </PresenceProvider>,
  );
  expect(seen.at(-1)).toEqual({ online: false, lastSeen: null, lastActive: null });
  // Ten minutes would bring eight more snapshots if the timer were still running.
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(get).toHaveBeenCalledTimes(2);
  expect(mockHandlers).toEqual({});
});

// 13:58:00 is exactly 120 seconds before `NOW` and still counts as active; one second earlier
// doesn't. That row also shows that `lastActive` goes before `lastSeen`.
test.each<[Partial<PersonPresence>, string | null]>([
  [{ online: true }, 'Active now'],
  [{ lastActive: '2025-03-05 13:58:00' }, 'Active now'],
  [{ lastActive: '2025-03-05 13:57:59', lastSeen: 'x' }, 'Active 2025-03-05 13:57:59 ago'],
  [{ lastSeen: '5m ago' }, 'Active 5m ago'],
  [{ lastSeen: 'just now' }, 'Active just now'],
  [{}, null],
])('%j reads %p', (known, label) => {
  const presence = { online: false, lastSeen: null, lastActive: null, ...known };
  expect(presenceLabelFor(presence, (time) => time)).toBe(label);
  expect(isActiveNow(presence)).toBe(label === 'Active now');
});
