/*
 * Checks when a failed request still counts as done, with the API's methods replaced by queued
 * answers. In both tables `told` is the error the caller should get, or null for success.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { carryOut, deleteRecord } from './carry-out';
import { api } from './client';

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
/**
 * Only the status of the response is filled in.
 */
const refused = (status: number) =>
  new AxiosError('Refused', undefined, undefined, null, { status } as AxiosResponse);
const [denied, gone, broken] = [refused(403), refused(404), refused(500)];

/** Mocks the API: requests with the given method get these responses, in order. */
const answerWith = (method: 'get' | 'delete', ...answers: unknown[]) => {
  const spy = jest.spyOn(api, method);
  for (const answer of answers) {
    if (answer instanceof Error) spy.mockRejectedValueOnce(answer);
    else spy.mockResolvedValueOnce({ data: answer });
  }
};

afterEach(() => jest.restoreAllMocks());

// `now` is the state read after the failure, or an error if that read fails too. In that case the
// first error is reported, not the second. A 403 stays a failure even when the state is 'done'.
test.each<[string, failure: Error, now: unknown, told: Error | null]>([
  ['only the answer got lost', lost, 'done', null],
  ['the server failed afterwards', broken, 'done', null],
  ['the server failed before', broken, 'open', broken],
  ['nobody can tell', broken, lost, broken],
  ['it was refused, and is done anyway', denied, 'done', denied],
])('whether a deed is done when %s', async (_, failure, now, told) => {
  answerWith('get', now);
  const deed = carryOut(
    'admin/task/7',
    () => Promise.reject(failure),
    (state) => state === 'done',
  );
  // Success resolves to undefined, so the table's null is converted before the strict comparison.
  expect(await deed.catch((reason) => reason)).toBe(told ?? undefined);
});

// A 404 counts as deleted. A lost answer or a 500 leads to a second request, hence two answers in
// those cases, while a 403 is final after one.
test.each<[string, answers: unknown[], told: Error | null]>([
  ['the server says so', [null], null],
  ['a colleague has deleted it', [gone], null],
  ['only the answer got lost', [lost, gone], null],
  ['it never arrived, and then it does', [lost, null], null],
  ['it never arrives', [lost, lost], lost],
  ['the server fails each time', [broken, broken], broken],
  ['it was refused', [denied], denied],
])('whether a record is deleted when %s', async (_, answers, told) => {
  answerWith('delete', ...answers);
  const deletion = deleteRecord('admin/vendor/7');
  expect(await deletion.catch((reason) => reason)).toBe(told ?? undefined);
});
