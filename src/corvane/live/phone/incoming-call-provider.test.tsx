/*
 * Runs the provider with its real overlay, note drafts and call hook, while the voice SDK, the
 * session and push messages are mocked. The first test leads calls from dialing to saving and
 * checks what re-renders, which space gets the outcome and what becomes of the note. Its steps
 * build on each other, because the drafts outlast the unmounted provider. The table at the end
 * checks how `whoCalls` chooses the texts to show.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { api } from '@/core/api/client';
import { getWorkstationId, setWorkstationId } from '@/core/spaces/active-workstation';

import { IncomingCallProvider, useIncomingCall, whoCalls } from './incoming-call-provider';

jest.mock('@/core/device/push', () => ({ push: null }));
jest.mock('@/core/session/auth-provider', () => ({
  useAuth: () => ({ token: 'a', user: { id: 14, person: { id: 104 } } }),
}));
/**
 * Each connection returns this same object, so `on` collects the listeners of all calls in the
 * test.
 */
const mockCall = { on: jest.fn(), disconnect: jest.fn(async () => undefined) };
const mockConnect = jest.fn(async (..._: unknown[]) => mockCall);
jest.mock('./voice-sdk', () => ({
  isTwilioVoiceAvailable: () => true,
  loadTwilioVoice: () => ({
    createClient: () => ({
      register: async () => undefined,
      onInvite: () => () => undefined,
      connect: mockConnect,
      setSpeaker: async () => true,
    }),
  }),
}));

/**
 * Each value that `CallAda` rendered with, so the length counts the renders of a screen that reads
 * the context.
 */
const drawn: unknown[] = [];
function CallAda() {
  const call = useIncomingCall();
  drawn.push(call);
  return <Text onPress={() => call?.placeCall('+13125550147', '+13125550100', 'Ada')}>Call</Text>;
}

test('any business screen places a call, and its outcome is asked for', async () => {
  jest.useFakeTimers();
  jest.spyOn(api, 'post').mockResolvedValue({ data: { token: 'voice' } });
  // Resolves the latest save, which lets the test decide when it ends and with what result.
  let endSession = (_: boolean) => {};
  let filedIn: number | null = null;
  const onOutcome = () => {
    filedIn = getWorkstationId();
    return new Promise<boolean>((resolve) => (endSession = resolve));
  };
  await setWorkstationId(4);
  const area = (
    <IncomingCallProvider onOutcome={onOutcome}>
      <CallAda />
    </IncomingCallProvider>
  );
  const { unmount } = render(area);
  // The async `act` lets the promises for the token and the connection settle before the checks.
  await act(async () => fireEvent.press(screen.getByText('Call')));
  expect(mockConnect).toHaveBeenCalledWith('voice', {
    To: '+13125550147',
    From: '+13125550100',
    PersonAdminId: '104',
  });
  expect(screen.getByText('Ada')).toBeTruthy();
  expect(screen.getByText('Connecting…')).toBeTruthy();

  // Takes the listener registered for 'connected', to call it by hand in place of the SDK.
  const [, connected] = mockCall.on.mock.calls.find(([event]) => event === 'connected')!;
  act(connected);
  const before = drawn.length;
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.getByText('0:03')).toBeTruthy();
  // The overlay has counted to 0:03, but the screen didn't render again: the provider keeps the
  // old shared call while only the duration differs.
  expect(drawn).toHaveLength(before);

  // The call continues after a switch to another space. Its outcome is saved in the original space.
  await act(() => setWorkstationId(6));
  fireEvent.press(screen.getByLabelText('Hang up'));
  expect(mockCall.disconnect).toHaveBeenCalled();
  expect(screen.getByText('How did the call go?')).toBeTruthy();

  // The note is kept when the user leaves the business area, until it is saved or discarded.
  fireEvent.changeText(screen.getByLabelText('Note'), 'Wants 12 booths');
  fireEvent.press(screen.getByText('Completed'));
  fireEvent.press(screen.getByText('Save'));
  // Space 6 is active by now, but the call began in space 4.
  expect(filedIn).toBe(4);
  expect(screen.queryByText('How did the call go?')).toBeNull();
  unmount();
  // The save fails after the provider is gone. The draft still returns under 'Ada', and the next
  // mount asks again.
  await act(async () => endSession(false));
  const { unmount: leaveAgain } = render(area);
  expect(screen.getByText('Ada')).toBeTruthy();
  expect(screen.getByDisplayValue('Wants 12 booths')).toBeTruthy();
  fireEvent.press(screen.getByText('Skip'));
  expect(screen.queryByText('How did the call go?')).toBeNull();

  // A second call with the same person can end while the outcome of the first is being saved.
  const callAndNote = async (note: string) => {
    await act(async () => fireEvent.press(screen.getByText('Call')));
    fireEvent.press(screen.getByLabelText('Hang up'));
    fireEvent.changeText(screen.getByLabelText('Note'), note);
  };
  await callAndNote('Wants 14 booths');
  fireEvent.press(screen.getByText('Completed'));
  fireEvent.press(screen.getByText('Save'));
  await callAndNote('Wants 16 booths');
  // The first save succeeds while the second note is a draft under the same name. That draft
  // survives because the sheet drops its own before saving, not after.
  await act(async () => endSession(true));
  expect(screen.getByDisplayValue('Wants 16 booths')).toBeTruthy();
  leaveAgain();
  jest.useRealTimers();
});

// In the first row the name is the number itself, so it counts as no name and the formatted number
// stands alone.
test.each([
  [null, { name: '+13125550147', number: '+13125550147' }, '+1 (312) 555-0147', undefined],
  [{ from: '+13125550147', displayName: 'Ada' }, null, 'Ada', '+1 (312) 555-0147'],
  [{ from: '' }, null, 'Unknown caller', undefined],
])('%j and %j are shown as "%s"', (incoming, party, name, subtitle) => {
  expect(whoCalls({ incoming, party })).toEqual({ name, subtitle });
});
