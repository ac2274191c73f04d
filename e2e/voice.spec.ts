/*
 * Tests dictation and voice notes in the chat, with Chromium's fake microphone and a transcription
 * service that is mocked inside the page. An init script wraps `getUserMedia` to collect the
 * tracks and puts `ears` on `window`, where the tests read and change it. The app's WebRTC offer
 * travels through the routed request to `ears.answer`, and the resulting data channel carries the
 * mocked words back. However a dictation ends, no track may stay live.
 */
import type { Page } from '@playwright/test';

import { afterAppTimers, arriveAt, goTo } from './app';
import { findChromium } from './chromium';
import { expect, test } from './test';

/**
 * The objects that the page shares with the test: the microphone's tracks, and a mock of the
 * transcription service.
 */
type Ears = {
  /**
   * Stopped tracks stay in this list, so its length says how often the microphone was opened and
   * not whether it is still on.
   */
  tracks: MediaStreamTrack[];
  /** Keeps the microphone from opening until `release` is called. */
  holds?: boolean;
  release?: () => void;
  /**
   * Takes the SDP of the app's offer and returns the SDP of the answer.
   */
  answer: (offer: string) => Promise<string>;
  channel?: RTCDataChannel;
};

// The first flag replaces the microphone with a generated signal, and the second accepts the
// permission prompt without a click.
test.use({
  ownBrowser: true,
  permissions: ['microphone'],
  launchOptions: {
    executablePath: findChromium(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

const CHAT = '/business/chat/105?kind=direct&category=team';

/**
 * The function is sent to the page as source text. It can't use variables of the test, only its
 * `ears` argument, and its result must be serializable: tracks and channels have to be reduced to
 * counts or states.
 */
const use = <T>(page: Page, action: (ears: Ears) => T) =>
  page.evaluate(`(${action})(window.ears)`) as Promise<Awaited<T>>;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * A track that has been stopped has the state "ended" and isn't counted.
 */
const listening = (page: Page) =>
  use(page, ({ tracks }) => tracks.filter(({ readyState }) => readyState === 'live').length);

test.beforeEach(async ({ page }) => {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    // Keeps the real function before it is replaced below. Without `bind` it would lose its
    // `mediaDevices` object and throw when called.
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    const ears: Ears = {
      tracks: [],
      answer: async (sdp) => {
        const service = new RTCPeerConnection();
        service.ondatachannel = ({ channel }) => (ears.channel = channel);
        await service.setRemoteDescription({ type: 'offer', sdp });
        await service.setLocalDescription(await service.createAnswer());
        // The answer goes back in a single response, so it must already contain all ICE
        // candidates. There is no later message that could add them.
        while (service.iceGatheringState !== 'complete') {
          await new Promise((resolve) => (service.onicegatheringstatechange = resolve));
        }
        return service.localDescription!.sdp;
      },
    };
    mediaDevices.getUserMedia = async (wanted) => {
      const microphone = await open(wanted);
      // The tracks are recorded before the wait below, so the test can see that the microphone is
      // open while the app is still waiting for it. With an empty list, the first opening makes
      // the length 1 and passes; the second makes it 2 and is held.
      ears.tracks.push(...microphone.getTracks());
      // The first time, the app only opens the microphone to ask for the permission.
      if (ears.holds && ears.tracks.length > 1) {
        await new Promise<void>((resolve) => (ears.release = resolve));
      }
      return microphone;
    };
    Object.assign(window, { ears });
  });
});

/** Mocks the transcription service, at the URL that the server names for it. */
const bringService = (page: Page) =>
  page.route('**/speech', async (route) => {
    // `stringify` turns the offer into a valid string literal for the evaluated code, since an SDP
    // has line breaks.
    const offer = JSON.stringify(route.request().postData());
    const body = await page.evaluate(`window.ears.answer(${offer})`);
    await route.fulfill({ status: 201, contentType: 'application/sdp', body: String(body) });
  });

test('a message is dictated, corrected and sent', async ({ page, openBusiness }) => {
  await bringService(page);
  await openBusiness('dana@example.com', CHAT);
  await press(page, 'Speak');
  // Sending on a channel that isn't open yet would throw.
  await expect.poll(() => use(page, ({ channel }) => channel?.readyState)).toBe('open');
  await expect(page.getByText('Listening')).toBeVisible();
  await use(page, ({ channel }) => {
    const tell = (kind: string, words: object) =>
      channel!.send(
        JSON.stringify({ type: `conversation.item.input_audio_transcription.${kind}`, ...words }),
      );
    // The completed transcript replaces the partial text, so "hear" becomes "here". The delta
    // after it starts the next piece, which is joined on with a space.
    tell('delta', { delta: 'The vinyl is hear' });
    tell('completed', { transcript: 'The vinyl is here.' });
    tell('delta', { delta: 'Pick it up' });
  });
  await expect(page.getByText('The vinyl is here. Pick it up')).toBeVisible();
  await press(page, 'Send text');
  const message = page.getByLabel('Message', { exact: true });
  await expect(message).toHaveValue('The vinyl is here. Pick it up');
  expect(await listening(page)).toBe(0);
  await message.fill('The vinyl is here. Pick it up today');
  await press(page, 'Send');
  await expect(page.getByText('Pick it up today')).toBeVisible();
  await expect(message).toHaveValue('');
});

test('without the service a voice note is recorded and sent', async ({
  page,
  openBusiness,
  server,
}) => {
  // `bringService` isn't called in this test, so nothing mocks the service and the app falls back
  // to recording.
  await openBusiness('dana@example.com', CHAT);
  await press(page, 'Speak');
  await expect(page.getByText("Couldn't connect — record & send")).toBeVisible();
  await press(page, 'Send audio');
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Recording', { exact: true })).toBeVisible();
  // Matches 0:02 to 0:59, so the test waits until at least two seconds have been recorded.
  await expect(sheet.getByText(/^0:(0[2-9]|[1-5]\d)$/)).toBeVisible();
  expect(await listening(page)).toBe(1);
  // Going back ends the recording, but keeps it. It is also kept if it can't be sent.
  await page.keyboard.press('Escape');
  await expect(sheet.getByText('Recorded', { exact: true })).toBeVisible();
  expect(await listening(page)).toBe(0);
  server.fail('POST', '/admin/chat/send-message', 500);
  await press(page, 'Send recording');
  await expect(sheet).toBeHidden();
  await press(page, 'OK');
  await page.getByRole('button', { name: 'Message not delivered' }).click();
  const sent = () => server.requests.find(({ path }) => path === '/admin/chat/send-message')?.body;
  await expect.poll(sent).toMatchObject({ message_type: 'audio' });
  // The field can hold one file or a list; wrapping and flattening gives the first file in both
  // cases.
  const [note] = [(sent() as Record<string, File | File[]>)['attachments[]']!].flat();
  expect(note!.name).toMatch(/^voice_\d+\.m4a$/);
  expect(note!.size).toBeGreaterThan(1000);
  // The list is inverted, so its first row is the newest message.
  await expect(page.getByRole('button', { name: 'Play' }).first()).toBeInViewport();
});

const hide = (page: Page, hidden: boolean) =>
  page.evaluate(
    (state) => {
      // The own property hides the browser's getter. It has to be configurable, or the second call
      // could not define it again.
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    hidden ? 'hidden' : 'visible',
  );

/** The ways in which a user can leave the dictation. */
const WAYS: Record<string, (page: Page) => Promise<void>> = {
  cancel: (page) => press(page, 'Cancel'),
  stop: (page) => press(page, 'Stop'),
  'tap beside': async (page) => {
    // Right after the sheet has opened, the app would ignore a tap as the second half of a double
    // tap.
    await afterAppTimers(page, 300);
    await page.mouse.click(100, 60);
  },
  'other screen': (page) => goTo(page, '/business/companies'),
  'other app': (page) => hide(page, true),
};

for (const moment of ['opening', 'listening']) {
  test(`nobody is listened to after leaving while ${moment}`, async ({ page, openBusiness }) => {
    await bringService(page);
    await openBusiness('dana@example.com', CHAT);
    // While opening, the user leaves before the app has received its microphone; while listening,
    // the dictation is already running.
    await page.evaluate(`window.ears.holds = ${moment === 'opening'}`);
    for (const [way, leave] of Object.entries(WAYS)) {
      await use(page, (ears) => {
        ears.tracks = [];
      });
      await press(page, 'Speak');
      // The first track only served to ask for the permission.
      await expect.poll(() => use(page, ({ tracks }) => tracks.length)).toBe(2);
      if (moment === 'listening') await expect(page.getByText('Listening')).toBeVisible();
      await leave(page);
      // Hands over the held microphone only after the user has left, so the app has to stop a
      // stream that it no longer wants. While listening nothing was held, and this does nothing.
      await use(page, ({ release }) => release?.());
      await expect.poll(() => listening(page), way).toBe(0);
      // Makes the page visible again and returns to the chat by way of another screen, so that the
      // next way of leaving starts from the same place.
      await hide(page, false);
      await arriveAt(page, '/business/companies');
      await arriveAt(page, CHAT);
    }
  });
}

test('nobody is listened to once their session has ended', async ({
  page,
  openBusiness,
  server,
}) => {
  await bringService(page);
  await openBusiness('dana@example.com', CHAT);
  await press(page, 'Speak');
  await expect(page.getByText('Listening')).toBeVisible();
  // The pattern matches any path, so whatever the app requests next is refused as unauthorized.
  server.answer(/./, {}, 401);
  server.chat.dropConnections();
  await expect(page.getByText('Welcome Back')).toBeVisible();
  expect(await listening(page)).toBe(0);
});
