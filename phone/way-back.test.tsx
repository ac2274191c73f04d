/*
 * Opens views on top of each other as one signed-in member, then closes them again by back presses
 * and close requests. After each one it checks that the view on top is gone and the one below
 * remains. The steps depend on their order, since each starts from what the last left open.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { DeviceEventEmitter, Modal } from 'react-native';

import { address, openApp, shownText, tap } from './open-app';

const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
const shows = (text: RegExp) => waitFor(() => expect(shownText()).toMatch(text));
const hides = (text: RegExp) => waitFor(() => expect(shownText()).not.toMatch(text));

test("the phone's way back closes one view at a time", async () => {
  const { world } = await openApp('marta@example.com', '/taller/clientes');
  const { cliente_id, titulo } = world.quotes[0]!;
  const { nombre } = world.clients.find(({ id }) => id === cliente_id)!;
  fireEvent.changeText(await screen.findByLabelText('Buscar registros'), nombre);
  await tap(nombre);
  await tap(new RegExp(`^${titulo}`));
  await shows(/TRABAJOS COTIZADOS/);
  await act(async () => router.push('/notificaciones'));
  await pressBack();
  await waitFor(() => expect(address()).toBe('/taller/clientes'));
  await pressBack();
  await hides(/TRABAJOS COTIZADOS/);
  await shows(/CONTACTO/);

  await tap('+ Nueva cotización');
  await tap(nombre);
  await shows(/Agregar cliente/);
  // Looks the modals up again on each call, so the second call reaches the one that was
  // underneath.
  const closeTop = () => fireEvent(screen.UNSAFE_getAllByType(Modal).at(-1)!, 'requestClose');
  closeTop();
  await hides(/Agregar cliente/);
  // With the `m` flag, the title must fill a whole line, so the button text '+ Nueva cotización'
  // doesn't match.
  expect(shownText()).toMatch(/^Nueva cotización$/m);
  closeTop();
  await hides(/^Nueva cotización$/m);
  expect(address()).toMatch('/taller/cotizaciones');
  await pressBack();
  await shows(/CONTACTO/);
  await pressBack();
  await hides(/CONTACTO/);
  expect(address()).toBe('/taller/clientes');
});
