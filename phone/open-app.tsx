import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { ExpoRoot, router, type Href } from 'expo-router';
import { store } from 'expo-router/build/global-state/router-store';
import { getMockContext } from 'expo-router/testing-library';
import { StyleSheet, type Role } from 'react-native';

import { clearToken, setToken } from '@/core/api/storage';
import { queryClient } from '@/core/query/query-client';
import { setWorkstationId } from '@/core/spaces/active-workstation';

import { hangUp } from './network';
import { server } from './server';
import { tokenFor } from '../e2e/app';

// All routes are there at once, as in the app, not when they are first seen.
process.env.EXPO_ROUTER_IMPORT_MODE = 'sync';
const routes = getMockContext('./src/app');
// To compile them would take up the time of the first test.
routes.keys().forEach((name) => routes(name));

// The app draws what arrives from the server by itself; a busy machine may need a while for it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
configure({ asyncUtilTimeout: 15_000 });

afterEach(async () => {
  hangUp();
  const unknown = [...server.unknown];
  queryClient.clear();
  await clearToken();
  await setWorkstationId(null);
  server.reset();
  expect(unknown).toEqual([]);
});
afterAll(() => server.close());

/**
 * Opens the whole app on a route, made of the phone's own files, signed in as one of the server's
 * accounts. It ends with the test, which fails on requests that the server doesn't know.
 */
export async function openApp(email: string | undefined, route = '/') {
  if (email) await setToken(await tokenFor(server, email));
  render(<ExpoRoot context={routes} location={route} />);
  await waitFor(() => expect(shownText()).toMatch(/\w/));
  return server;
}

/** The same for a screen of the business area, which only opens from one of the firm's spaces. */
export async function openBusiness(email: string, route: string, space = 4) {
  await openApp(email, `/negocio/${space}`);
  await waitFor(() => expect(address()).toBe('/business'));
  await act(async () => router.push(route as Href));
  return server;
}

/** Presses a button as soon as it is there and takes touches, which a new screen doesn't at once. */
export async function tap(name: string | RegExp, role: Role = 'button') {
  const target = await waitFor(() => {
    const found = screen.getByRole(role, { name });
    expect(found).toBeEnabled();
    let above: typeof found | null = found;
    for (; above; above = above.parent) {
      expect(StyleSheet.flatten(above.props.style)?.pointerEvents).not.toBe('none');
    }
    return found;
  });
  fireEvent.press(target);
}

/** Where the app is. */
export const address = () => store.getRouteInfo().pathnameWithParams;

/** Everything that is written on the screen, a text a line. A web page shows as its address. */
export function shownText(): string {
  const read = (node: ReturnType<typeof screen.toJSON> | string): string[] => {
    if (typeof node === 'string') return [node];
    return [node].flat().flatMap((one) => {
      if (one?.type === 'WebView' && one.props.source.uri) return one.props.source.uri;
      const children = one?.children ?? [];
      const isText = children.some((child) => typeof child === 'string');
      return isText ? children.flatMap(read).join('') : children.flatMap(read);
    });
  };
  return read(screen.toJSON()).join('\n');
}
