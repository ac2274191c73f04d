/*
 * Mounts the navigator with the push and workshop observers over blank screens, and checks which
 * path ends up open. The push module is mocked, and server answers are built at request time from
 * `workshop`, so a test sets that variable before it calls `start`. Each test begins with an empty
 * query cache, no workshop and a stored token.
 */
import { router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { clearToken, setToken } from '@/core/api/storage';
import { answerWith } from '@/core/api/testing';
import { push, type PushAnswer } from '@/core/device/push';
import { queryClient } from '@/core/query/query-client';
import { AuthProvider } from '@/core/session/auth-provider';

import { PushObserver } from './push-observer';
import { RootNavigator } from './root-navigator';
import { ConfigurarNegocioObserver } from './workshop-setup-observer';

// Jest lifts this call above the imports, so the observers get the mock as well. `isAllowed`
// answers false, which is the state in which the notification test expects neither a permission
// prompt nor a request for the device.
jest.mock('@/core/device/push', () => ({
  push: {
    projectId: 'velmora',
    freeAddress: jest.fn(async () => undefined),
    follow: jest.fn(() => jest.fn()),
    showInFront: jest.fn(async () => undefined),
    setChannel: jest.fn(async () => undefined),
    isAllowed: jest.fn(async () => false),
    askToAllow: jest.fn(async () => true),
    deviceToken: jest.fn(async () => 'phone'),
  },
}));

let workshop: object | null;
/**
 * Never emptied, so it holds the URLs of the earlier tests too.
 */
const asked: string[] = [];
// Any URL but the workshop's is answered with `{ id: 5 }`, which the profile request reads as the
// signed-in user.
answerWith(({ url }) => {
  asked.push(url!);
  return { data: url === '/taller/propio' ? workshop : { id: 5 } };
});

const Blank = () => null;
function Root() {
  return (
    <AuthProvider>
      <RootNavigator />
      <PushObserver />
      <ConfigurarNegocioObserver />
    </AuthProvider>
  );
}

async function start(initialUrl = '/') {
  const routes = [
    'index',
    'login',
    'notificaciones',
    'publicar',
    'negocio/[id]',
    'taller/bienvenida',
  ];
  const app = renderRouter(
    { _layout: Root, ...Object.fromEntries(routes.map((route) => [route, Blank])) },
    { initialUrl },
  );
  // The router's test library uses fake timers. The profile request finishes first, then the
  // workshop's.
  await act(() => jest.advanceTimersByTimeAsync(50));
  await act(() => jest.advanceTimersByTimeAsync(50));
  return app;
}

beforeEach(async () => {
  queryClient.clear();
  workshop = null;
  await setToken('a');
});
afterAll(() => queryClient.clear());

describe('the first setup of a workshop', () => {
  // The setup opens only for a record with both a `workstation_id` and `requiere_configuracion`.
  // In the last case the page of workshop 3 is already open, so the path stays.
  test.each([
    ['needs it', '/', { workstation_id: 3, requiere_configuracion: true }, '/taller/bienvenida'],
    ['has it', '/', { workstation_id: 3, requiere_configuracion: false }, '/'],
    ['does not exist', '/', { requiere_configuracion: true }, '/'],
    ['is open', '/negocio/3', { workstation_id: 3, requiere_configuracion: true }, '/negocio/3'],
  ])('when the workshop %s', async (_, route, record, opened) => {
    workshop = record;
    const app = await start(route);
    expect(app.getPathname()).toBe(opened);
    // The redirect to the setup happens only once.
    act(() => router.replace('/notificaciones'));
    expect(app.getPathname()).toBe('/notificaciones');
  });
});

test('who is writing a post is taken to the setup of their workshop only afterwards', async () => {
  workshop = { workstation_id: 3, requiere_configuracion: true };
  const app = await start('/publicar');
  expect(app.getPathname()).toBe('/publicar');
  // The redirect was put off, not dropped: leaving `/publicar` sets it off.
  act(() => router.replace('/'));
  expect(app.getPathname()).toBe('/taller/bienvenida');
});

test('the phone’s notifications refresh the list, and open it unless they are about business', async () => {
  const app = await start();
  expect(push!.showInFront).toHaveBeenCalledWith({ badge: false });
  // The app doesn't ask for the notification permission at start-up.
  expect(push!.askToAllow).not.toHaveBeenCalled();
  expect(asked).not.toContain('/taller/notificaciones/dispositivo');

  // The mocked `follow` delivers nothing, so the test takes the handlers from its latest call and
  // calls them itself.
  const { received, answered } = jest.mocked(push!.follow).mock.lastCall![0];
  // The entry must exist beforehand, because invalidating marks only queries that are in the
  // cache.
  queryClient.setQueryData(['notificaciones', 1], []);
  received!({ title: '', data: {} });
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(queryClient.getQueryState(['notificaciones', 1])!.isInvalidated).toBe(true);

  const tap = (data: object) =>
    act(() => answered!({ title: '', data, action: null } as PushAnswer));
  // The business message is tapped first, while the path is still `/`. After the other tap the
  // list would be open already, and staying put would prove nothing.
  tap({ type: 'sms_received' });
  expect(app.getPathname()).toBe('/');
  tap({ tipo: 'orden' });
  expect(app.getPathname()).toBe('/notificaciones');
});

test('signed out, no notification is followed', async () => {
  // Earlier tests have called the mock, and the token set before each test must be gone before the
  // app mounts.
  jest.mocked(push!.follow).mockClear();
  await clearToken();
  await start();
  expect(push!.follow).not.toHaveBeenCalled();
});
