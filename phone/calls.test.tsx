/*
 * Tests phone calls in the whole app with the native calling library replaced. The mock and the
 * tests share `line`: the mock stores there what the app asked for and the listeners it
 * registered, and the tests fire those listeners or set an answered call. The app therefore has to
 * subscribe before a test can make the line do anything.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Modal, NativeModules } from 'react-native';

import { sessionEnded } from '@/core/session/farewell';
import { getWorkstationId } from '@/core/spaces/active-workstation';

import { answer } from './notifications';
import { address, openApp, openBusiness, tap } from './open-app';

/**
 * `connected` holds the parameters of the last call started, `hear` the call's listeners by event
 * name, and `ring` the app's listener for incoming calls.
 */
type Line = {
  connected?: object;
  hear: Record<string, () => void>;
  /** The call that the user has answered from its notification. */
  answered?: object;
  ring?: (invite: object) => void;
};
const line: Line = { hear: {} };

/** Mocks the calling library, which is native code. */
jest.mock('@twilio/voice-react-native-sdk', () => {
  const Event = { Connected: 'connected', Disconnected: 'disconnected' };
  const call = {
    on: (event: string, hear: () => void) => void (line.hear[event] = hear),
    disconnect: async () => {
      // Cleared before the listener runs, so that the app no longer finds a call when it hears
      // that this one has ended.
      line.answered = undefined;
      line.hear.disconnected!();
    },
    // A call that the app starts itself stays 'connecting' here; the test reports the connection
    // by firing the `connected` listener.
    getState: () => (line.answered ? 'connected' : 'connecting'),
    getFrom: () => '+13125550147',
    getCustomParameters: () => ({ displayName: 'Ada Byrne' }),
  };
  class Voice {
    static Event = { CallInvite: 'callInvite' };
    on = (_: string, hear: (invite: object) => void) => void (line.ring = hear);
    off = () => undefined;
    getCallInvites = async () => new Map();
    /**
     * This is how an app opened from a notification finds the call already under way.
     */
    getCalls = async () => new Map(line.answered ? [['1', call]] : []);
    connect = async (_: string, { params }: { params: object }) => {
      line.connected = params;
      return call;
    };
  }
  return { Voice, Call: { Event, State: { Connected: 'connected' } }, CallInvite: { Event: {} } };
});

const native = globalThis.expo.modules as Record<string, unknown>;
beforeAll(() => {
  NativeModules.TwilioVoiceReactNative = {};
  native.VelmoraCalls = {
    hasCall: () => !!line.answered,
    watchCall: () => undefined,
    leaveSpeaker: async () => undefined,
    askForHeadsets: async () => undefined,
    setIdentity: () => undefined,
  };
});
// Only the listeners are renewed. `answered` lasts until a call is hung up, so a test that sets it
// must also end its call.
beforeEach(() => void (line.hear = {}));
afterAll(() => {
  delete NativeModules.TwilioVoiceReactNative;
  delete native.VelmoraCalls;
});

test('staff call a customer back from their thread, and what comes of it becomes a task', async () => {
  const { world } = await openBusiness('dana@example.com', '/business/communications');
  await tap(/Ada Byrne/);
  await tap('Call');
  // The comparison is exact: an extra parameter would fail it, and the person's id must be text.
  await waitFor(() =>
    expect(line.connected).toEqual({
      To: '+13125550147',
      From: '+13125550140',
      PersonAdminId: '104',
    }),
  );
  act(() => line.hear.connected!());
  await tap('Hang up');
  await tap('Follow-up needed', 'radio');
  fireEvent.changeText(screen.getByLabelText('Note'), 'Wants 24 booths');
  await tap('Create task');
  await waitFor(() =>
    expect(world.tasks.at(-1)).toMatchObject({
      name: 'Follow up: Ada Byrne',
      description: expect.stringContaining('Wants 24 booths'),
    }),
  );
});

test('a call that was answered on the phone’s own notification is on the screen of the app it opened', async () => {
  line.answered = {};
  await openApp('dana@example.com');
  await screen.findByRole('button', { name: 'Hang up' });
  await waitFor(() => expect(address()).toBe('/business/calls'));

  // A second caller rings during the call, and the app has to turn them away by itself.
  const another = { getCallSid: () => '2', getFrom: () => '+1', reject: jest.fn(async () => {}) };
  line.ring!(another);
  await waitFor(() => expect(another.reject).toHaveBeenCalled());
  await tap('Hang up');
  await screen.findByText('How did the call go?');
  await tap('Skip');
});

test('a call goes on while a notification of another space opens, and the way back closes its outcome', async () => {
  await openBusiness('dana@example.com', '/business/communications');
  await tap(/Ada Byrne/);
  await tap('Call');
  await waitFor(() => expect(line.hear.connected).toBeTruthy());
  answer({ type: 'contact_note', entity_id: 9, workstation_id: 5 });
  // The notification belongs to another workstation, so both the address and the active
  // workstation must change, with the call still there to hang up.
  await waitFor(() => expect([address(), getWorkstationId()]).toEqual(['/business/contacts', 5]));

  await tap('Hang up');
  await tap('No answer', 'radio');
  fireEvent.changeText(screen.getByLabelText('Note'), 'Call again');
  // `requestClose` is what Android's back button sends to a modal; the last one is taken because
  // it lies on top.
  fireEvent(screen.UNSAFE_getAllByType(Modal).at(-1)!, 'requestClose');
  await waitFor(() => expect(screen.queryByText('How did the call go?')).toBeNull());
});

test('a phone lets the calls of a session that has ended pass by, whatever was open in it', async () => {
  const setIdentity = jest.spyOn(native.VelmoraCalls as { setIdentity: () => void }, 'setIdentity');
  await openApp('dana@example.com');
  // The session is ended anew on each try, because the app may not be listening yet on the first.
  await waitFor(() => {
    sessionEnded();
    expect(setIdentity).toHaveBeenCalledWith('');
  });
});
