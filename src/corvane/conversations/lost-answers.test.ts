/*
 * Checks what five kinds of change do when the connection drops before an answer arrives. Each is
 * sent twice: once when a following read shows its result, and once when the read shows nothing.
 */
import { AxiosError } from 'axios';

import { api } from '@/core/api/client';
import { sendMessage } from '@/corvane/records/team-chat/send-message';

import { postText } from './customer-threads/post-text';
import { sendMail } from './mail/send-mail';
import { addMembers, setMemberRole } from './team-chats/group-api';

const now = new Date().toISOString();
const mail = { recipients: ['ana@x.com'], subject: 'Booths', body: 'Two more.' };

test.each<[string, () => Promise<unknown>, object]>([
  [
    'a message',
    () =>
      sendMessage({ id: '62', isGroup: true, me: '104' }, { message: 'Hi', client_token: 'own' }),
    { messages: [{ id: 1, client_token: 'own' }] },
  ],
  [
    'a text',
    () => postText({ to: '1', from: '2', body: 'Hi', client_token: 'own' }, 104),
    { data: [{ client_token: 'own' }] },
  ],
  [
    'a mail',
    () => sendMail('admin/gmail/send', mail, {}),
    [{ subject: 'Booths', to: 'Ana <ana@x.com>', body_html: '<p>Two more.</p>', date: now }],
  ],
  ['new members', () => addMembers('62', [7]), { members: [{ person_id: 7 }] }],
  [
    'a new admin',
    () => setMemberRole('62', 7, 'admin'),
    { members: [{ person_id: 7, is_admin: true }] },
  ],
])('without an answer, what is there tells of %s', async (_, send, listed) => {
  // An error without a response leaves open whether the server carried out the request, which is
  // why the senders have to look.
  const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);
  for (const method of ['post', 'put'] as const) jest.spyOn(api, method).mockRejectedValue(lost);
  // The read returns this row's listing, so the send must resolve although its post or put was
  // rejected.
  const get = jest.spyOn(api, 'get').mockResolvedValue({ data: listed });
  await send();
  // Now the listing holds no trace of the change. `toBe` compares identity, so the caller must get
  // the very same error and not a wrapped copy.
  get.mockResolvedValue({ data: {} });
  await expect(send()).rejects.toBe(lost);
});
