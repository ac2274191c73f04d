import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NativeModules } from 'react-native';

import { openBusiness, tap } from './open-app';

const line: { connected?: object; hear: Record<string, () => void> } = { hear: {} };

/** The telephone network, in place of its native part. */
jest.mock('@twilio/voice-react-native-sdk', () => {
  const Event = { Connected: 'connected', Disconnected: 'disconnected' };
  const call = {
    on: (event: string, hear: () => void) => void (line.hear[event] = hear),
    disconnect: async () => line.hear.disconnected!(),
  };
  class Voice {
    static Event = { CallInvite: 'callInvite' };
    on = () => undefined;
    off = () => undefined;
    connect = async (_: string, { params }: { params: object }) => {
      line.connected = params;
      return call;
    };
  }
  return { Voice, Call: { Event }, CallInvite: { Event: {} } };
});

beforeAll(() => void (NativeModules.TwilioVoiceReactNative = {}));
afterAll(() => void delete NativeModules.TwilioVoiceReactNative);

test('staff call a customer back from their thread, and what comes of it becomes a task', async () => {
  const { world } = await openBusiness('dana@example.com', '/business/communications');
  await tap(/Ada Byrne/);
  await tap('Call');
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
