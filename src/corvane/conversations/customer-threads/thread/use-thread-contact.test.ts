/*
 * Checks which e-mail address a thread uses once the contact's record has loaded: the record's
 * own, else the account's, else none, but not the listed one.
 */
import { act, renderHook } from '@testing-library/react-native';

import { answerWith } from '@/core/api/testing';
import { queryClient } from '@/corvane/kit/data/query-client';

import { useThreadContact } from './use-thread-contact';

test.each([
  ['the contact’s own', { email: 'own@x.com', user: { email: 'account@x.com' } }, 'own@x.com'],
  ['that of their account', { email: null, user: { email: 'account@x.com' } }, 'account@x.com'],
  ['nobody, once both were removed', { email: null }, ''],
])('mails of a thread go to %s', async (_, record, email) => {
  jest.useFakeTimers();
  queryClient.clear();
  answerWith(() => ({ data: { id: 9, name: 'Ada', ...record } }));
  // With both `from` and `contactId` given, the hook skips the number lookup and reads just the
  // record.
  const told = { id: '+13125550147', from: '+13125550100', contactId: '9', email: 'listed@x.com' };
  const { result } = renderHook(() => useThreadContact(told, []));
  await act(() => jest.advanceTimersByTimeAsync(50));
  expect(result.current.contact).toMatchObject({ name: 'Ada', email });
});
