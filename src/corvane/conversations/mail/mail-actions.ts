import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { tellNews } from '@/core/api/news';
import { path } from '@/core/api/path';
import { askToConfirm, showAlert } from '@/core/device/dialogs';

import type { EmailAction } from './email-list-item';
import {
  hasLabel,
  isEmailStarred,
  isEmailUnread,
  messageId,
  type EmailMessage,
} from './email-message';
import { selectEmail } from './gmail-api';

type Action = EmailAction | 'markRead';

export const emailPath = (id: number | string) => path`admin/gmail/emails/${id}`;

/** Where each is asked for, and how a mail shows that it was done. */
const ACTIONS: Record<Action, [path: string, isDone: typeof isChanged]> = {
  star: ['toggle-star', isChanged],
  archive: ['archive', (now) => !hasLabel(now, 'INBOX')],
  trash: ['trash', (now) => hasLabel(now, 'TRASH')],
  markRead: ['mark-read', (now) => !isEmailUnread(now)],
  markUnread: ['mark-unread', isEmailUnread],
};

function isChanged(now: EmailMessage, before: EmailMessage): boolean {
  return isEmailStarred(now) !== isEmailStarred(before);
}

/** What a mail's action asks for. `mailbox` names the account. */
export const mailAction = (action: Action, email: EmailMessage, mailbox: object) =>
  [
    `admin/gmail/${ACTIONS[action][0]}`,
    { [action === 'star' ? 'emailId' : 'message_id']: messageId(email), ...mailbox },
  ] as const;

/** Does something with a mail, and says so where it fails. Resolves to whether it was done. */
export async function tryMailAction(
  action: Action,
  email: EmailMessage,
  mailbox: object,
  failed: string,
): Promise<boolean> {
  try {
    await carryOut(
      emailPath(messageId(email)),
      () => api.post(...mailAction(action, email, mailbox)),
      (now) => ACTIONS[action][1](selectEmail(now) ?? {}, email),
    );
    return true;
  } catch (failure) {
    // The mail may have gone, or been moved by somebody else.
    tellNews();
    showAlert(failed, errorMessage(failure, failed));
    return false;
  }
}

export const askToTrash = (): Promise<boolean> =>
  askToConfirm({ title: 'Move to trash?', action: 'Trash', cancel: 'Cancel', destructive: true });
