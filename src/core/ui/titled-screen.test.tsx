/*
 * Checks where the Back button of `PantallaTaller` leads. Each table row renders the screen at a
 * route, optionally puts another screen below it, presses the button and compares the path. The
 * last test covers a screen that handles Back itself.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, type Href } from 'expo-router';
import type { ComponentProps } from 'react';

import { renderScreen } from '@/core/shell/testing';

import { PantallaTaller } from './titled-screen';

// Each row holds the starting route, the props, the surroundings (own workshop's id and the screen
// below) and the expected path. `/mensajes/7` shows the effect of history: with `/ranking` below,
// Back returns there; with nothing below, it opens the messages tab.
test.each<
  [
    string,
    Partial<ComponentProps<typeof PantallaTaller>>,
    { workstation_id?: number; below?: Href },
    string,
  ]
>([
  ['/taller/dominio', { onVolverRuta: '/taller/tienda' }, { below: '/ranking' }, '/taller/tienda'],
  ['/taller/clientes', {}, { workstation_id: 2, below: '/ranking' }, '/negocio/2'],
  ['/taller/clientes', {}, { below: '/ranking' }, '/(tabs)/taller'],
  ['/mensajes/7', {}, { below: '/ranking' }, '/ranking'],
  ['/mensajes/7', {}, {}, '/(tabs)/mensajes'],
  ['/cuenta/tema', {}, {}, '/(tabs)/cuenta'],
  ['/notificaciones', {}, {}, '/(tabs)/taller'],
  ['/business/email', {}, {}, '/business'],
])('back from %s with %j and %j', async (route, props, { workstation_id, below }, expected) => {
  const app = await renderScreen(<PantallaTaller titulo="Clientes" {...props} />, {
    route,
    answers: { '/taller/propio': { data: { workstation_id } } },
  });
  // `replace` swaps the first entry for `below`, and `push` then puts the tested route on top, so
  // there is a screen to go back to.
  if (below) {
    act(() => router.replace(below));
    act(() => router.push(route as Href));
  }
  fireEvent.press(screen.getByRole('button', { name: 'Volver' }));
  expect(app.getPathname()).toBe(expected);
});

// Both props are passed on purpose: `onVolver` has to win over `onVolverRuta`.
test('a screen may go back in its own way', async () => {
  const onVolver = jest.fn();
  await renderScreen(<PantallaTaller titulo="Clientes" onVolver={onVolver} onVolverRuta="/" />);
  fireEvent.press(screen.getByRole('button', { name: 'Volver' }));
  expect(onVolver).toHaveBeenCalled();
});
