import { AxiosError } from 'axios';

import { answerWith } from '@/core/api/testing';
import { askYesOrNo } from '@/core/device/dialogs';

import { saveMember } from './save-member';
import { EMPTY_USER_FORM } from './user-form-values';

jest.mock('@/core/device/dialogs');

test('a new member whose answer was lost gets what was corrected since', async () => {
  const noor = { name: 'Noor', email: 'noor@example.com' };
  const sent: unknown[] = [];
  let online = false;
  answerWith(({ method, url, data }) => {
    if (method !== 'get') sent.push([method, url, JSON.parse(data).rol_id]);
    if (!online) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK);
    return { data: { admins: [{ ...noor, id: 9 }] } };
  });
  const save = (rol_id: string) =>
    saveMember(
      undefined,
      { values: { ...EMPTY_USER_FORM, ...noor, rol_id }, workstations: [5] },
      jest.fn(),
    );

  await expect(save('7')).rejects.toThrow('Network Error');
  online = true;
  jest.mocked(askYesOrNo).mockResolvedValue(true);
  await save('8');
  expect(sent).toEqual([
    ['post', 'admin/admin', '7'],
    ['put', 'admin/admin/9', '8'],
    ['post', 'admin/admin/9/workstations', undefined],
  ]);
});
