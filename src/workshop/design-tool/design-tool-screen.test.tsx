/*
 * Tests the screen around the design tool without loading a real page. A plain view replaces the
 * web view, and the tests fire its events by hand. Scripts that the screen injects are only
 * recorded at first; `runInPage` then runs them in a fake window to show what a page would
 * receive.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { runInNewContext } from 'node:vm';
import { useImperativeHandle, type Ref } from 'react';
import { View } from 'react-native';

import { clearToken } from '@/core/api/storage';
import { pass, renderScreen } from '@/core/shell/testing';

import { Crear3D } from './design-tool-screen';
import { MOLDARA_ORIGIN, MOLDARA_SESSION_URL } from './origin';

/**
 * The prefix `mock` is required: Jest moves `jest.mock` above the imports and lets its factory use
 * only outer variables with such names.
 */
const mockInject = jest.fn();
jest.mock('react-native-webview', () => ({ WebView: MockPage }));

/**
 * Passes its props on to the view, where `fireEvent` finds the handlers and the tests can read the
 * settings.
 */
function MockPage({ ref, ...props }: { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
  return <View {...props} testID="page" />;
}

let app: Awaited<ReturnType<typeof renderScreen>>;

beforeEach(async () => {
  // `runInPage` runs every recorded script, so those of the previous test have to go.
  mockInject.mockClear();
  app = await renderScreen(<Crear3D />, {
    route: '/taller/crear-3d',
    answers: { '/taller/propio': { data: { workstation_id: 2 } } },
  });
});

const page = () => screen.getByTestId('page');
const say = async (data: string, url = MOLDARA_ORIGIN) => {
  fireEvent(page(), 'message', { nativeEvent: { data, url } });
  await pass(50);
};
const READY = '{"type":"frame-ready"}';

/**
 * Runs the injected scripts in a fake page of the given origin. `heard` has the events that the
 * page received.
 */
function runInPage(origin: string, tool = {}) {
  const heard: object[] = [];
  const window = {
    location: { origin },
    dispatchEvent: (event: object) => heard.push(event),
    ...tool,
  };
  class MessageEvent {
    constructor(_: string, content: object) {
      Object.assign(this, content);
    }
  }
  // A new context has just the language's own globals, so `atob` must be handed in. Sharing
  // `Uint8Array` gives the page's bytes the same class as the array they are compared with.
  for (const [script] of mockInject.mock.calls) {
    runInNewContext(script, { window, MessageEvent, atob, Uint8Array });
  }
  return { heard, window: window as Record<string, unknown> };
}

test('the session goes to the tool when it asks, and to no other page', async () => {
  await say('no JSON');
  await say('{"type":"frame-other"}');
  await say(READY, 'https://elsewhere.example');
  // This address starts with the tool's origin but belongs to another host, so comparing only the
  // beginning would not be enough.
  await say(READY, `${MOLDARA_ORIGIN}.elsewhere.example`);
  expect(mockInject).not.toHaveBeenCalled();

  await say(READY);
  const data = { type: 'frame-session', token: 'a', workstationId: 2 };
  const { heard, window } = runInPage(MOLDARA_ORIGIN);
  expect(heard).toEqual([{ data, origin: MOLDARA_ORIGIN, source: window }]);
  // The script checks the origin once more inside the page, in case another page has been loaded
  // by the time it runs.
  expect(runInPage(`${MOLDARA_ORIGIN}.elsewhere.example`).heard).toEqual([]);
});

// In the address with "@", the tool's name is merely the user part; the host is what follows.
test.each([
  ['about:blank', true],
  [MOLDARA_SESSION_URL, true],
  [`${MOLDARA_ORIGIN}.elsewhere.example/`, false],
  [`${MOLDARA_ORIGIN}@elsewhere.example/`, false],
  ['https://elsewhere.example/', false],
  ['tel:555', false],
])('the page may go to %s: %s', async (url, may) => {
  const { onShouldStartLoadWithRequest: mayGo, originWhitelist } = page().props;
  expect(mayGo({ url })).toBe(may);
  // All origins are allowed here, since the web view opens any others in the phone's browser.
  expect(originWhitelist).toEqual(['*']);
});

test('what fails can be tried again, and the way out leads back', async () => {
  const httpError = (url: string) => fireEvent(page(), 'httpError', { nativeEvent: { url } });
  httpError(`${MOLDARA_ORIGIN}/logo.png`);
  httpError(MOLDARA_SESSION_URL);
  fireEvent.press(screen.getByText('Reintentar'));

  await clearToken();
  await say(READY);
  expect(screen.getByText('Moldara no está disponible')).toBeTruthy();
  fireEvent.press(screen.getByText('Reintentar'));
  await say('{"type":"frame-exit"}');
  expect(app.getPathname()).toBe('/taller/disenos');
});

test('a model arrives whole, now or when the tool is ready for it', async () => {
  // The values repeat every 251 bytes, which never lines up with blocks whose size is a power of
  // two, so a lost or swapped block would show.
  const model = Uint8Array.from({ length: 70_000 }, (_, i) => i % 251);
  const get = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(model));
  const load = async (modelo: string) => {
    act(() => router.setParams({ modelo }));
    fireEvent(page(), 'load');
    await pass(50);
  };
  // A model is fetched only over https.
  await load('http://files.example/silla.glb');
  expect(get).not.toHaveBeenCalled();

  await load('https://files.example/silla.glb');
  // The same scripts run in two pages: without `__frameReplace` the bytes wait in
  // `__pendingModel`, and with it the function gets them at once.
  expect(runInPage(MOLDARA_ORIGIN).window.__pendingModel).toEqual(model);
  const replace = jest.fn();
  runInPage(MOLDARA_ORIGIN, { __frameReplace: replace });
  expect(replace).toHaveBeenCalledWith(model);
});
