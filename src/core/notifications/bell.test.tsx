/*
 * Renders the bell with different answers and compares the spoken count with the badge: 100 is
 * spoken in full but shown as "99+".
 */
import { screen } from '@testing-library/react-native';

import { renderScreen } from '@/core/shell/testing';

import { Campana } from './bell';

test.each([
  [500, 0, null],
  [{ data: [], meta: { sin_leer: 0 } }, 0, null],
  [{ data: [], meta: { sin_leer: 99 } }, 99, '99'],
  [{ data: [], meta: { sin_leer: 100 } }, 100, '99+'],
])('with the answer %j', async (notifications, spoken, badge) => {
  await renderScreen(<Campana />, { answers: { '/taller/notificaciones': notifications } });
  expect(screen.getByLabelText(`Notificaciones, ${spoken} sin leer`)).toBeOnTheScreen();
  // The badge is the only text with a digit; without one, the result is null.
  expect(screen.queryByText(/\d/)?.props.children.toString() ?? null).toBe(badge);
});
