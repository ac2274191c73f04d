/*
 * Checks what a form's draft holds after the form is left, reopened, saved or put aside. Drafts
 * live in a module-level map that outlasts an unmount, and the mocked user is the same throughout,
 * so each case needs a `place` of its own to start blank.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { Decided, makeOnce } from '@/core/api/make-once';
import { clearToken, setToken } from '@/core/api/storage';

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

  // Only the title was edited. Without `keepsStart` the day comes from the new `start`, the 12th.
  // With it, the first edit copied the whole old `start` into `seen`, which overrides the new one,
  // so the day stays the 10th.
  const { result } = open('2026-06-12');
  expect(result.current.fields).toEqual({ title: 'Visita', day });
  const make = jest.fn(async () => undefined);
  await act(() => result.current.save(make));
  expect(make).toHaveBeenCalledWith({ title: 'Visita', day }, expect.anything());
});

test('"Don’t save it again" closes the form and reports no success', async () => {
  const [onClose, onSaved] = [jest.fn(), jest.fn()];
  const { result } = renderHook(() =>
    useKeptForm({ place: 'payment', start: { sum: '' }, onClose }),
  );
  // The rejection is caught inside the send, so the draft is cleared as after a success while
  // `saved` stays false.
  const end = await act(() =>
    result.current.save(() => Promise.reject(new Decided(true)), onSaved),
  );
  expect(end).toMatchObject({ saved: false, failure: undefined });
  expect(onClose).toHaveBeenCalled();
  expect(onSaved).not.toHaveBeenCalled();
});

test('a form that was put aside keeps its values, and no longer corrects its lost attempt', async () => {
  const { result } = renderHook(() =>
    useKeptForm({ place: 'work order', start: { title: '' }, onClose: jest.fn() }),
  );
  const ask = jest.fn(async () => null);
  const timeout = () => Promise.reject(new AxiosError('timeout', AxiosError.ECONNABORTED));
  const save = async (title: string) => {
    act(() => result.current.set('title', title));
    const making = { kind: 'work order', make: timeout, list: async () => [], inWords: () => [] };
    await act(() => result.current.save((sent) => makeOnce({ ...making, sent, ask })));
  };
  await save('Booth');
  await save('Booths');
  expect(ask).toHaveBeenCalledTimes(1);
  // `putAside` takes the draft and sets it again, which drops the `identity` that the first two
  // saves shared. The third save therefore has no earlier attempt to ask about, and the count
  // stays at 1.
  act(() => result.current.putAside());
  expect(result.current.fields).toEqual({ title: 'Booths' });
  await save('Stools');
  expect(ask).toHaveBeenCalledTimes(1);
});

// A save that is still running or has just failed keeps the edited 999. On a second visit the
// failure was already there at opening, so leaving discards the edit and 555 shows again.
test.each<[string, string, { write?: () => Promise<unknown>; signedOut?: true; visits?: 2 }]>([
  ['unsaved', '555', {}],
  ['during its save', '999', { write: () => new Promise(() => {}) }],
  ['after a failed save', '999', { write: () => Promise.reject(new Error()) }],
  ['twice after a failed save', '555', { write: () => Promise.reject(new Error()), visits: 2 }],
  ['because the session ended', '999', { signedOut: true }],
])('the form of a stored record, left %s, opens with %s', async (place, phone, how) => {
  const start = { phone: '555' };
  const record = { name: place, read: async () => start, write: how.write!, readsAlone: true };
  const open = () => renderHook(() => useKeptForm({ place, start, record, onClose: jest.fn() }));
  // Leaving discards a draft only while a token is stored, so the signed-out case must clear it
  // before the form unmounts.
  await (how.signedOut ? clearToken() : setToken('token'));

  const first = open();
  act(() => first.result.current.set('phone', '999'));
  if (how.write) await act(async () => void first.result.current.save());
  // The token is read asynchronously after the unmount. The async `act` lets that finish before
  // the form is opened again.
  await act(async () => first.unmount());
  if (how.visits) {
    const second = open();
    await act(async () => second.unmount());
  }
  expect(open().result.current.fields).toEqual({ phone });
});
