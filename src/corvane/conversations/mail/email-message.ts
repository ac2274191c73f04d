import { recordsOf, textOf } from '@/core/api/answers';

export type Label = { name?: string | null; label_id?: string | null };

export type Attachment = { name?: string; size?: number; url?: string };

/** The sender of a mail: a text such as "Ana Ruiz <ana@x.com>", or an object. */
export type MailSender = string | { name?: string | null; email?: string | null } | null;

/** A Gmail message as the server keeps it. */
export type EmailMessage = {
  id?: number | string;
  /** The message's id in Gmail. Preferred over `id` when present. */
  gmail_id?: string | null;
  subject?: string | null;
  from?: MailSender;
  /** One or several recipients, each as a text or an object like the sender. */
  to?: MailSender | MailSender[];
  /** The customer who has the sender's address. */
  contact?: { name?: string | null; image_url?: string | null } | null;
  sender_avatar_url?: string | null;
  date?: string | null;
  received_at?: string | null;
  created_at?: string | null;
  body_html?: string | null;
  body_plain?: string | null;
  body_text?: string | null;
  snippet?: string | null;
  labels?: Label[] | null;
  is_read?: boolean;
  is_unread?: boolean;
  is_starred?: boolean;
  has_attachments?: boolean;
  attachments?: Attachment[] | null;
};

/** A connected mailbox: the workstation's, or a personal one of the signed-in user. */
export type EmailAccount = {
  id: number | string;
  email?: string | null;
  name?: string | null;
  display_name?: string | null;
  profile_picture?: string | null;
};

export type ChosenAccount = EmailAccount & { accountType: 'workstation' | 'personal' };

export const messageId = ({ gmail_id, id }: EmailMessage): number | string => gmail_id || id || '';

export const messageTime = ({ date, received_at, created_at }: EmailMessage): string | null =>
  date || received_at || created_at || null;

export const plainBody = ({ body_plain, body_text }: EmailMessage): string =>
  textOf(body_plain) || textOf(body_text);

/** The request params that select a mailbox. Defaults to the workstation's. */
export function accountParams(
  account: ChosenAccount | null | undefined,
  workstationId: number | string | null,
): object {
  return account?.accountType === 'personal'
    ? { account_type: 'personal', account_id: account.id }
    : { account_type: 'workstation', workstation_id: workstationId };
}

export function accountDisplayName(account: EmailAccount | null | undefined): string {
  if (!account) return 'No account';
  return account.display_name || account.name || nameInAddress(account.email) || 'Account';
}

/** Makes a display name from an e-mail address: "ana.ruiz@x.com" becomes "Ana.ruiz". */
export function nameInAddress(address: string | null | undefined): string {
  const local = (address ?? '').split('@')[0]!;
  return local.slice(0, 1).toUpperCase() + local.slice(1);
}

/** Labels that aren't shown, since they only give the folder or the read and starred state. */
const HIDDEN_LABELS = ['INBOX', 'SENT', 'DRAFT', 'SPAM', 'TRASH', 'STARRED', 'UNREAD'];

export const hasLabel = ({ labels }: EmailMessage, name: string) =>
  recordsOf<Label>(labels).some((label) => label.name === name || label.label_id === name);

export const isEmailUnread = (email: EmailMessage): boolean =>
  email.is_read !== true && (!!email.is_unread || hasLabel(email, 'UNREAD'));

export const isEmailStarred = (email: EmailMessage): boolean =>
  !!email.is_starred || hasLabel(email, 'STARRED');

export const visibleLabels = (labels: Label[] | null | undefined): Label[] =>
  recordsOf<Label>(labels).filter((label) => !HIDDEN_LABELS.includes(nameOf(label)));

export const labelText = (label: Label): string =>
  nameOf(label).replace('CATEGORY_', '').replaceAll('_', ' ');

/** A label's display name, in title case: Google writes its categories in capitals. */
export function labelTitle(label: Label): string {
  const text = labelText(label);
  const words = nameOf(label).startsWith('CATEGORY_') ? text.toLowerCase() : text;
  return words.replace(/\S+/g, (word) => word[0]!.toUpperCase() + word.slice(1));
}

const nameOf = ({ name, label_id }: Label) => textOf(name) || textOf(label_id);

/** Sorts mails by date, newest first. Mails without a date come last. */
export const sortEmailsByDate = (emails: EmailMessage[]): EmailMessage[] =>
  [...emails].sort((a, b) => timeOf(b) - timeOf(a));

const timeOf = (email: EmailMessage) => Date.parse(messageTime(email) ?? '') || 0;
