import { act, renderHook } from '@testing-library/react-native';

import { useKeptForm } from './use-kept-form';

jest.mock('./auth-provider', () => ({ useAuth: () => ({ user: { id: 5 } }) }));

test.each([
  ['follows what it begins with', false, '2026-06-12'],
  ['goes on as it was begun, where that is asked for', true, '2026-06-10'],
])('a form that was left with something in it %s', async (_, keepsStart, day) => {
  const place = `event ${keepsStart}`;
  const open = (on: string) =>
    renderHook(() =>
      useKeptForm({ place, start: { title: '', day: on }, keepsStart, onClose: jest.fn() }),
    );
  const first = open('2026-06-10');
  act(() => first.result.current.set('title', 'Visita'));
  first.unmount();

  const { result } = open('2026-06-12');
  expect(result.current.fields).toEqual({ title: 'Visita', day });
  const make = jest.fn(async () => undefined);
  await act(() => result.current.save(make));
  expect(make).toHaveBeenCalledWith({ title: 'Visita', day }, expect.anything());
});
