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

/** A response without labels or flags says nothing about the email's state. */
const hasState = ({ labels }: EmailMessage, flag?: boolean) =>
  Array.isArray(labels) || flag != null;

const isChanged = (now: EmailMessage, before: EmailMessage) =>
  hasState(now, now.is_starred) && isEmailStarred(now) !== isEmailStarred(before);

/** Where each is asked for, and how a mail shows that it was done. */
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

/** Asks for it without reading anything again. `mailbox` names the account. */
export const postMailAction = (action: Action, email: EmailMessage, mailbox: object) =>
  postQuietly(`admin/gmail/${ACTIONS[action][0]}`, {
    [action === 'star' ? 'emailId' : 'message_id']: messageId(email),
    ...mailbox,
  });

/** Does something with one or several mails, one after the other. Resolves to whether all of it was done. */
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
      // Also after a refusal: the mail may have gone, or been moved by somebody else.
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
  /** Follows the last one, whether it was done or refused. */
  ended?: () => void;
};

const QUESTIONS: { [Name in Action]?: Question } = {
  trash: { title: 'Move to trash?', action: 'Trash', destructive: true },
};
