/*
 * Plays three saves against a fake server: Noor while offline, Ana once online, then Noor again
 * with another role. The recorded requests show which of them created a member and which updated
 * one.
 */
import { AxiosError } from 'axios';

import { answerWith } from '@/core/api/testing';
import { askYesOrNo } from '@/core/device/dialogs';

import { createMember } from './save-member';
import { EMPTY_USER_FORM } from './user-form-values';

jest.mock('@/core/device/dialogs');

test('after a lost answer a new member gets what was corrected since, and somebody else doesn’t', async () => {
  const noor = { name: 'Noor', email: 'noor@example.com' };
  const sent: unknown[] = [];
  let online = false;
  answerWith(({ method, url, data }) => {
    if (method !== 'get') sent.push([method, url, JSON.parse(data).rol_id]);
    // Comes after the request is recorded, so the failed post appears in `sent` too.
    if (!online) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK);
    return { data: method === 'get' ? { admins: [{ ...noor, id: 9 }] } : { person_id: 10 } };
  });
  const save = (rol_id: string, who = noor) =>
    createMember({ ...EMPTY_USER_FORM, ...who, rol_id, workstations: [5] }, undefined, jest.fn());

  await expect(save('7')).rejects.toThrow('Network Error');
  online = true;
  await save('7', { name: 'Ana', email: 'ana@example.com' });
  jest.mocked(askYesOrNo).mockResolvedValue(true);
  await save('8');
  // Noor is posted once and Ana once, and Ana's workstations go to the new id 10. Noor's second
  // save updates the listed id 9 with role 8 instead of posting again. The workstation requests
  // carry no `rol_id`, hence undefined.
  expect(sent).toEqual([
    ['post', 'admin/admin', '7'],
    ['post', 'admin/admin', '7'],
    ['post', 'admin/admin/10/workstations', undefined],
    ['put', 'admin/admin/9', '8'],
    ['post', 'admin/admin/9/workstations', undefined],
  ]);
});
