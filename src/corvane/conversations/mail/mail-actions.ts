import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';

import type { EmailAction } from './email-list-item';

type Id = number | string;

const PATHS: Record<EmailAction | 'markRead', string> = {
  star: 'toggle-star',
  archive: 'archive',
  trash: 'trash',
  markRead: 'mark-read',
  markUnread: 'mark-unread',
};

/** `mailbox` names the account. */
export const sendMailAction = (action: keyof typeof PATHS, id: Id, mailbox: object) =>
  api.post(`admin/gmail/${PATHS[action]}`, {
    [action === 'star' ? 'emailId' : 'message_id']: id,
    ...mailbox,
  });

/** The same, with a word to the person where it fails. Resolves to whether it was done. */
export async function tryMailAction(
  action: keyof typeof PATHS,
  id: Id,
  mailbox: object,
  failed: string,
): Promise<boolean> {
  try {
    await sendMailAction(action, id, mailbox);
    return true;
  } catch (failure) {
    showAlert(failed, errorMessage(failure, failed));
    return false;
  }
}

export const askToTrash = (): Promise<boolean> =>
  askToConfirm({ title: 'Move to trash?', action: 'Trash', cancel: 'Cancel', destructive: true });
