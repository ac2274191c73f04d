/*
 * Tests that edits to a deal survive leaving the screen, failed saves and signing out, and that a
 * save still counts when its screen is gone. Each test mounts the hook several times for the same
 * deal, as if the user came back to it.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { Opportunity } from '@/corvane/records/deals/deal';

import { useDealForm } from './use-deal-form';

/**
 * Jest lifts mock factories above the imports and lets them use outer variables only if their
 * names start with "mock". It is read at each useAuth call, so a test can sign out by setting
 * null.
 */
let mockUser: { id: number } | null = { id: 5 };
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ user: mockUser }) }));

const open = (deal: Opportunity) =>
  renderHook((record: Opportunity) => useDealForm(record), { initialProps: deal });

test('what was changed of a deal outlasts its screen, a failed save and the session', async () => {
  const first = open({ id: 1, name: 'Booths', value: 100 });
  act(() => first.result.current.change({ name: 'Six booths' }));
  const refused = first.result.current.save(() => Promise.reject(new Error('offline')));
  await expect(refused).rejects.toThrow('offline');
  mockUser = null;
  // The rerender makes the hook see that nobody is signed in.
  first.rerender({ id: 1, name: 'Booths', value: 100 });
  expect(first.result.current.dirty).toBe(false);
  first.unmount();

  mockUser = { id: 5 };
  // The record now says 250: the untouched value follows it, while the typed name stays.
  const { result } = open({ id: 1, name: 'Booths', value: 250 });
  expect(result.current).toMatchObject({ dirty: true, form: { name: 'Six booths', value: '250' } });
  expect(open({ id: 2, name: 'Chairs' }).result.current.dirty).toBe(false);
});

test('a save that ends after its screen was left is known to the next one', async () => {
  const record = { id: 3, name: 'Booths', source: 'Web' };
  const first = open(record);
  act(() => first.result.current.change({ name: 'Six booths', source: 'Call' }));
  // Filled in by the promise below, so the test decides when the save ends.
  let answer = () => {};
  const saved = first.result.current.save(() => new Promise<void>((done) => (answer = done)));
  first.unmount();

  const { result, rerender } = open({ ...record });
  act(() => result.current.change({ source: 'Web' }));
  answer();
  await act(() => saved);
  // Its record was read before: without what was saved, the next save would undo it.
  expect(result.current).toMatchObject({
    dirty: true,
    form: { name: 'Six booths', source: 'Web' },
  });
  act(() => result.current.follow({ person_id: 7 }));
  expect(result.current.form).toMatchObject({ name: 'Six booths', person_id: 7 });

  // A newly read record replaces what was saved or followed, so the name and person 8 come from
  // it. The source typed during the save still wins.
  rerender({ ...record, name: 'Seven booths', person_id: 8 });
  expect(result.current.form).toMatchObject({ name: 'Seven booths', source: 'Web', person_id: 8 });
});
