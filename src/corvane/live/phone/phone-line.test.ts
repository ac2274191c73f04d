/*
 * Runs a real `PhoneLine` against hand-made calls, invites and an SDK client, and compares its
 * state after each step. `setUp` builds a line with fresh fakes. The tests then play the other
 * side by firing events through `send`, and read the result from `getState` and the mocks. Several
 * tests hold one async step open, change the line meanwhile and then let the step finish, because
 * an outdated attempt must not touch the state.
 */
import { PhoneLine, type CallServices } from './phone-line';
import type { VoiceCall, VoiceCallEvent, VoiceClient } from './voice-sdk-types';

/** A fake call. Its `send` triggers the call's events. */
function fakeCall() {
  // Keeps one hearer per event, so a second `on` for the same event would replace the first.
  // `PhoneLine` registers once per event and call.
  const hearers: Partial<Record<VoiceCallEvent, () => void>> = {};
  const call = {
    on: (event: VoiceCallEvent, hear: () => void) => void (hearers[event] = hear),
    disconnect: jest.fn().mockResolvedValue(undefined),
    mute: jest.fn().mockResolvedValue(undefined),
    sendDigits: jest.fn().mockResolvedValue(undefined),
  } satisfies VoiceCall;
  // `PhoneLine` tells calls apart by object identity, so tests must hand it this very object and
  // not a copy.
  return { ...call, send: (event: VoiceCallEvent) => hearers[event]?.() };
}

function fakeInvite(from: string, call = fakeCall()) {
  const hearers: Record<string, () => void> = {};
  return {
    from,
    accept: jest.fn().mockResolvedValue(call),
    reject: jest.fn().mockResolvedValue(undefined),
    onCancelled: (hear: () => void) => void (hearers.cancelled = hear),
    onRejected: (hear: () => void) => void (hearers.rejected = hear),
    // Wraps the hearer so that `send('answered')` delivers the same fake call that `accept`
    // resolves to.
    onAnswered: (hear: (call: VoiceCall) => void) => void (hearers.answered = () => hear(call)),
    call,
    send: (event: 'cancelled' | 'rejected' | 'answered') => hearers[event]?.(),
  };
}

function setUp(over: Partial<CallServices> = {}) {
  // Gains one entry per `connect`, so `calls[0]` is the first outgoing call and `calls[1]` the one
  // that followed it.
  const calls: ReturnType<typeof fakeCall>[] = [];
  const connect = jest.fn(async (_token: string, _params: Record<string, string>) => {
    calls.push(fakeCall());
    return calls.at(-1)!;
  });
  const setSpeaker = jest.fn(async (_on: boolean) => true);
  const client: Partial<VoiceClient> = { connect, setSpeaker };
  const services = {
    client: () => client as VoiceClient,
    fetchToken: jest.fn().mockResolvedValue('token'),
    askForMicrophone: jest.fn().mockResolvedValue(true),
    tellMicrophoneNeeded: jest.fn(),
    ...over,
  };
  const line = new PhoneLine(services, 'mobile-104');
  return { line, connect, setSpeaker, calls, services };
}

/**
 * Lets pending promise callbacks run without timers, so that a call in progress gets as far as the
 * step that a test holds open. Ten turns are more than the steps before it need.
 */
const settle = async () => {
  for (let i = 0; i < 10; i++) await Promise.resolve();
};

test('an outgoing call runs from connecting to its outcome', async () => {
  // The duration is computed from `Date.now()`, which the fake timers move along with the
  // interval.
  jest.useFakeTimers();
  const { line, connect, calls } = setUp();
  await line.placeCall('+13125550100', '+13125550199', 'Ada');
  expect(connect).toHaveBeenCalledWith('token', {
    To: '+13125550100',
    From: '+13125550199',
    PersonAdminId: '104',
  });
  calls[0]!.send('ringing');
  expect(line.getState().status).toBe('ringing');
  calls[0]!.send('connected');
  // The interval fires at 1000 and 2000 ms, and the last tick sets floor(2000 / 1000) = 2.
  jest.advanceTimersByTime(2500);
  expect(line.getState()).toMatchObject({ status: 'connected', duration: 2 });
  await line.toggleMute();
  // Reconnecting changes only the status. If it started the count again, the duration would fall
  // back to 0 here.
  calls[0]!.send('reconnecting');
  calls[0]!.send('reconnected');
  expect(line.getState()).toMatchObject({ status: 'connected', muted: true, duration: 2 });
  calls[0]!.send('disconnected');
  // The end of the call must stop the interval: a tick at 7000 ms would otherwise raise the
  // duration to 7.
  jest.advanceTimersByTime(5000);
  expect(line.getState()).toMatchObject({
    status: 'ended',
    muted: false,
    duration: 2,
    party: { name: 'Ada', number: '+13125550100' },
  });
  jest.useRealTimers();
});

test.each(['askForMicrophone', 'fetchToken'] as const)(
  'hanging up during %s keeps the call from going out',
  async (step) => {
    let goOn!: (value: unknown) => void;
    const wait = jest.fn(() => new Promise<any>((resolve) => (goOn = resolve)));
    const { line, connect } = setUp({ [step]: wait });
    const placing = line.placeCall('1', '2');
    // `goOn` is set only once the line has reached the held step, so wait for that before hanging
    // up.
    await settle();
    line.hangup();
    // A truthy string serves both steps, as a granted permission and as a token. Only the outdated
    // attempt can therefore stop the call.
    goOn('token');
    await placing;
    expect(connect).not.toHaveBeenCalled();
    expect(line.getState().status).toBe('ended');
  },
);

test.each(['hangup', 'reset', 'leave'] as const)(
  'a call that arrives after %s is ended at once',
  async (way) => {
    const { line, connect } = setUp();
    const late = fakeCall();
    let arrive!: () => void;
    // Keeps `connect` pending until `arrive` is called, so the line is left while the SDK is still
    // dialling.
    connect.mockReturnValue(new Promise((resolve) => (arrive = () => resolve(late))));
    const placing = line.placeCall('1', '2');
    await settle();
    line[way]();
    const before = line.getState();
    arrive();
    await placing;
    // An unwanted call is disconnected before any hearer is registered on it, so this event
    // reaches nobody.
    late.send('connected');
    expect(late.disconnect).toHaveBeenCalled();
    expect(line.getState()).toEqual(before);
  },
);

test('a new call ends the one before it, whose late events change nothing', async () => {
  const { line, calls } = setUp();
  await line.placeCall('1', '9');
  calls[0]!.send('connected');
  await line.placeCall('2', '9');
  expect(calls[0]!.disconnect).toHaveBeenCalled();
  calls[1]!.send('connected');
  // The first call is no longer the line's current one, so its hearer drops the event.
  calls[0]!.send('disconnected');
  expect(line.getState()).toMatchObject({ status: 'connected', party: { number: '2' } });
  // Shows that the line still holds the second call: had the late event cleared it, there would be
  // nothing to disconnect.
  line.hangup();
  expect(calls[1]!.disconnect).toHaveBeenCalled();
});

test('a call after one on the loudspeaker is not heard from there', async () => {
  const { line, setSpeaker } = setUp();
  await line.placeCall('1', '9');
  await line.toggleSpeaker();
  expect(line.getState().speakerOn).toBe(true);
  line.hangup();
  line.reset();
  line.hearInvite(fakeInvite('+1'));
  await line.acceptIncoming();
  // The first and last entries come from the start of each attempt, which switches the speaker
  // off, and the middle one from `toggleSpeaker`.
  expect(setSpeaker.mock.calls).toEqual([[false], [true], [false]]);
  expect(line.getState().speakerOn).toBe(false);

  // The client answers that it did not switch, so the state must not claim that the speaker is on.
  setSpeaker.mockResolvedValueOnce(false);
  await line.toggleSpeaker();
  expect(line.getState().speakerOn).toBe(false);
});

test('an incoming call is answered, and another one meanwhile leaves it alone', async () => {
  const { line } = setUp();
  const first = fakeInvite('+1');
  const second = fakeInvite('+2');
  line.hearInvite(first);
  expect(line.getState()).toMatchObject({ status: 'incoming', incoming: { from: '+1' } });
  await line.acceptIncoming();
  first.call.send('connected');
  line.hearInvite(second);
  expect(second.reject).toHaveBeenCalled();
  // The busy line rejected this invite without listening to it, so its cancellation can't end the
  // first call.
  second.send('cancelled');
  expect(line.getState()).toMatchObject({ status: 'connected', party: { number: '+1' } });
  line.leave();
  expect(first.call.disconnect).toHaveBeenCalled();
  expect(line.getState().status).toBe('idle');
});

test('a caller without a number does not take the name of the call before', async () => {
  const { line } = setUp();
  await line.placeCall('1', '9', 'Ada');
  line.hangup();
  // After `hangup` the party is still Ada, kept for the outcome. The invite has to clear it.
  line.hearInvite(fakeInvite(''));
  expect(line.getState()).toMatchObject({ status: 'incoming', party: null });
});

// A cancelled invite ends like a call because a missed call gets an outcome too. An answered one
// stays at "connecting" until its call reports more.
test.each([
  ['cancelled', 'ended'],
  ['rejected', 'idle'],
  ['answered', 'connecting'],
] as const)('an invite that is %s elsewhere leads to "%s"', (event, status) => {
  const { line } = setUp();
  const invite = fakeInvite('+1');
  line.hearInvite(invite);
  invite.send(event);
  expect(line.getState()).toMatchObject({ status, incoming: null });
});

test('without the microphone no call is placed or answered, and the person learns why', async () => {
  const { line, connect, services } = setUp({ askForMicrophone: async () => false });
  await line.placeCall('1', '2');
  const invite = fakeInvite('+1');
  // The refused outgoing call has put the line back to idle, otherwise this invite would be
  // rejected as busy.
  line.hearInvite(invite);
  await line.acceptIncoming();
  expect(connect).not.toHaveBeenCalled();
  expect(invite.accept).not.toHaveBeenCalled();
  expect(invite.reject).toHaveBeenCalled();
  expect(line.getState()).toMatchObject({ status: 'idle', incoming: null });
  expect(services.tellMicrophoneNeeded).toHaveBeenCalledTimes(2);
});

test('without a token a call comes to rest', async () => {
  const { line, connect } = setUp({ fetchToken: async () => null });
  await line.placeCall('1', '2');
  expect(connect).not.toHaveBeenCalled();
  // Only the status goes back: the party of the failed attempt stays in the state.
  expect(line.getState()).toMatchObject({ status: 'idle', party: { number: '1' } });
});
