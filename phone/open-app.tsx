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

// Import all routes at the start, as a build of the app does, instead of on first use.
process.env.EXPO_ROUTER_IMPORT_MODE = 'sync';
const routes = getMockContext('./src/app');
// Compile the routes now. Otherwise the first test could time out.
routes.keys().forEach((name) => routes(name));

// The app re-renders by itself when a response arrives, not inside `act`. That can take long on a
// busy machine.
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
 * Opens a route of the whole app, built from the phone's versions of all files, and signed in as
 * one of the server's accounts. The test fails if the app sends a request that the server doesn't
 * know.
 */
export async function openApp(email: string | undefined, route = '/') {
  if (email) await setToken(await tokenFor(server, email));
  render(<ExpoRoot context={routes} location={route} />);
  await waitFor(() => expect(shownText()).toMatch(/\w/));
  return server;
}

/**
 * Like `openApp`, but for a screen of the business area. That area can only be entered through one
 * of the firm's workstations (`space`).
 */
export async function openBusiness(email: string, route: string, space = 4) {
  await openApp(email, `/negocio/${space}`);
  await waitFor(() => expect(address()).toBe('/business'));
  await act(async () => router.push(route as Href));
  return server;
}

/**
 * Waits until a button is shown and can be pressed, and presses it. New screens ignore touches for
 * a moment.
 */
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

/** The app's current route, with its parameters. */
export const address = () => store.getRouteInfo().pathnameWithParams;

/** All texts on the screen, one per line. A web view is represented by its URL. */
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
