import { carryOut } from '@/core/api/carry-out';
import { tellNews } from '@/core/api/news';
import { path } from '@/core/api/path';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { useJobs } from '@/corvane/kit/data/use-jobs';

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

/** Whether a mail in a response has the labels or the flag that show its state. */
const hasState = ({ labels }: EmailMessage, flag?: boolean) =>
  Array.isArray(labels) || flag != null;

const isChanged = (now: EmailMessage, before: EmailMessage) =>
  hasState(now, now.is_starred) && isEmailStarred(now) !== isEmailStarred(before);

/** Each action's endpoint, and a check whether a refetched mail shows its effect. */
const ACTIONS: Record<Action, [path: string, isDone: typeof isChanged]> = {
  star: ['toggle-star', isChanged],
  archive: ['archive', (now) => hasState(now) && !hasLabel(now, 'INBOX')],
  trash: ['trash', (now) => hasLabel(now, 'TRASH')],
  markRead: [
    'mark-read',
    (now) => hasState(now, now.is_read ?? now.is_unread) && !isEmailUnread(now),
  ],
  markUnread: ['mark-unread', isEmailUnread],
};

/** Posts an action without refetching the current screen. `mailbox` selects the account. */
export const postMailAction = (action: Action, email: EmailMessage, mailbox: object) =>
  postQuietly(`admin/gmail/${ACTIONS[action][0]}`, {
    [action === 'star' ? 'emailId' : 'message_id']: messageId(email),
    ...mailbox,
  });

/**
 * `act` applies an action to one or several mails in turn, and resolves to whether all succeeded.
 */
export function useMailActions(mailbox: object) {
  const { busy, run } = useJobs('mails', 'Mail');

  const act = (
    action: Action,
    emails: EmailMessage[],
    failed: string,
    { ask = QUESTIONS[action], ended }: More = {},
  ) => {
    let left = emails;
    const actOn = (email: EmailMessage) =>
      carryOut(
        emailPath(messageId(email)),
        () => postMailAction(action, email, mailbox),
        (now) => ACTIONS[action][1](selectEmail(now) ?? {}, email),
      );
    const actOnAll = async () => {
      const actHere = inThisSpace(actOn);
      const failures: [EmailMessage, unknown][] = [];
      for (const email of left) {
        await actHere(email).catch((failure) => failures.push([email, failure]));
      }
      // Refetch after a failure too: another user may have moved or deleted the mail.
      tellNews();
      ended?.();
      left = failures.map(([email]) => email);
      if (failures[0]) throw failures[0][1];
    };
    return run(`${action} ${emails.map(messageId).join()}`, actOnAll, failed, {
      ask,
      whyNot: failed,
    });
  };
  return { busy, act };
}

type Question = { title: string; message?: string; action: string; destructive: boolean };

type More = {
  ask?: Question;
  /** Called once the requests for all selected mails have ended, whether they succeeded or failed. */
  ended?: () => void;
};

const QUESTIONS: { [Name in Action]?: Question } = {
  trash: { title: 'Move to trash?', action: 'Trash', destructive: true },
};
