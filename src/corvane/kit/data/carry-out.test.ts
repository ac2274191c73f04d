/*
 * Checks when `deleteRecord` succeeds, with the answers to the deletion and to the later read both
 * mocked.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { api } from '@/core/api/client';

import { deleteRecord } from './carry-out';

const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
const refused = (status: number) =>
  new AxiosError('Refused', undefined, undefined, null, { status } as AxiosResponse);
const there = { data: { id: 7 } };

// In the third row the deletion gets no answer, but the read gives 404, so the record counts as
// deleted. In the last row 403 is an answer, so the deletion fails whatever a read would say.
test.each([
  ['the server says so', null, there, true],
  ['a colleague has deleted it', refused(404), there, true],
  ['only the answer got lost', lost, refused(404), true],
  ['it never arrived', lost, there, false],
  ['nobody can tell', lost, lost, false],
  ['it was refused', refused(403), refused(404), false],
])('whether a record is deleted when %s', async (_, failure, now, isDeleted) => {
  const deleted = jest.spyOn(api, 'delete');
  if (failure) deleted.mockRejectedValue(failure);
  else deleted.mockResolvedValue({});
  const read = jest.spyOn(api, 'get');
  if (now instanceof Error) read.mockRejectedValue(now);
  else read.mockResolvedValue(now);

  const deleting = deleteRecord('admin/vendor/7');
  if (isDeleted) await deleting;
  else await expect(deleting).rejects.toBe(failure);
});
