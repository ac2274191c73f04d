import { fireEvent, render, screen } from '@testing-library/react-native';
import { usePathname, useRouter, type Href } from 'expo-router';
import type { ComponentProps } from 'react';

import { useTallerPropio } from '@/core/spaces/own-workshop';

import { PantallaTaller } from './titled-screen';

jest.mock('expo-router', () => ({ usePathname: jest.fn(), useRouter: jest.fn() }));
jest.mock('@/core/spaces/own-workshop', () => ({ useTallerPropio: jest.fn() }));
jest.mock('@/core/preferences/texts', () => ({ useTextos: () => (texto: string) => texto }));

const onVolver = jest.fn();
const taller: Href = { pathname: '/negocio/[id]', params: { id: 2 } };

test.each<
  [
    string,
    Partial<ComponentProps<typeof PantallaTaller>>,
    { workstation_id?: number; below?: boolean },
    Href | 'back' | 'onVolver',
  ]
>([
  ['/taller/clientes', { onVolver, onVolverRuta: '/' }, { workstation_id: 2 }, 'onVolver'],
  ['/taller/dominio', { onVolverRuta: '/taller/tienda' }, { below: true }, '/taller/tienda'],
  ['/taller/clientes', {}, { workstation_id: 2, below: true }, taller],
  ['/taller/clientes', {}, { below: true }, '/(tabs)/taller'],
  ['/mensajes/7', {}, { below: true }, 'back'],
  ['/mensajes/7', {}, {}, '/(tabs)/mensajes'],
  ['/cuenta/tema', {}, {}, '/(tabs)/cuenta'],
  ['/notificaciones', {}, {}, '/(tabs)/taller'],
])('back from %s with %j and %j', (route, props, { workstation_id, below = false }, expected) => {
  const went = jest.fn();
  onVolver.mockImplementation(() => went('onVolver'));
  jest.mocked(usePathname).mockReturnValue(route);
  jest.mocked(useRouter).mockReturnValue({
    canGoBack: () => below,
    back: () => went('back'),
    dismissTo: went,
  } as never);
  jest.mocked(useTallerPropio).mockReturnValue({ data: { workstation_id } } as never);

  render(<PantallaTaller titulo="Clientes" {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Volver' }));
  expect(went.mock.calls).toEqual([[expected]]);
});
