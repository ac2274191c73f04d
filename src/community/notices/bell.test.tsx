/*
 * Renders the bell with a mocked useNotices and checks two outputs for each count: the spoken
 * label and the badge.
 */
import { render, screen } from '@testing-library/react-native';

import { Campana } from './bell';
import { useNotices } from './use-notices';

jest.mock('./use-notices', () => ({ useNotices: jest.fn() }));
jest.mock('expo-router', () => ({ useRouter: jest.fn() }));

// No answer yet reads as 0 and shows no badge. 99 is the last count shown in full: 100 turns into
// 99+, while the label still says 100.
test.each([
  [undefined, 0, null],
  [0, 0, null],
  [99, 99, '99'],
  [100, 100, '99+'],
])('with %p unread notices', (sin_leer, spoken, badge) => {
  const data = sin_leer === undefined ? undefined : { data: [], meta: { sin_leer } };
  jest.mocked(useNotices).mockReturnValue({ data } as never);
  render(<Campana />);
  expect(screen.getByLabelText(`Notificaciones, ${spoken} sin leer`)).toBeOnTheScreen();
  expect(screen.queryByText(/\d/)?.props.children.toString() ?? null).toBe(badge);
});
