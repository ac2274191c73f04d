/*
 * Generates the mails with which the mailboxes start, by filling text templates with contacts from
 * the books. Conversations and single mails are first made without ids, with dates counted back
 * from the present. `numbered` then sorts them together and assigns the ids, so a higher id means
 * a later place in the list. Personal mailboxes are made from their own texts by the same
 * functions and are numbered by the caller.
 */
import type { EmailMessage } from '@/corvane/conversations/mail/email-message';

import { CUSTOMER_MAILS, OTHER_MAILS, OWN_MAILS, type OtherMail } from './texts';
import type { Books } from '../../books';
import { ago, DAY, HOUR } from '../../clock';
import type { FileContent, Recipe } from '../../file-content';
import { luckOf } from '../../luck';

/** A mail in one of the connected mailboxes. */
export type Letter = Omit<EmailMessage, 'labels'> & {
  id: number;
  /** The mailbox's id, such as "workstation-4" or "personal-1". */
  mailbox: string;
  /**
   * The labels determine the folders in which the mail appears.
   */
  labels: { label_id: string; name?: string }[];
  from: { name: string; email: string };
  to: string[];
  /**
   * Sorting compares the dates as strings, so they must all have the same format.
   */
  date: string;
  /**
   * The order must not change, because a download names a file by its position.
   */
  files?: { name: string; size: number; content: FileContent }[];
  /**
   * Sent by the app with a new mail, to recognize a repeated request.
   */
  client_token?: string;
  /** Id of the staff member who wrote the mail. */
  author?: number;
};

const STORE_MAILBOX = 'workstation-4';
export const STORE = { name: 'Corvane Chicago', email: 'chicago@corvane.example.com' };

/** Generates the mails in the store's mailbox, from customers, suppliers and others. */
export function makeLetters({ firm }: Books): Letter[] {
  const luck = luckOf('the post');
  const customers = firm.contacts.filter(({ status }) => status === 1);
  // Runs through the templates in turn and starts over after the last one. In a template, the
  // first string is the subject and each further one is a mail of the conversation.
  const talks = Array.from({ length: 45 }, (_, i) => {
    // The first conversation, the most recent, is always with the same contact, so the books need
    // at least nine contacts.
    const contact = i === 0 ? firm.contacts[8]! : luck.pick(customers);
    const [subject, ...lines] = CUSTOMER_MAILS[i % CUSTOMER_MAILS.length]!;
    const sender = { name: `${contact.name} ${contact.lastname}`, email: contact.email! };
    // How long ago the conversation began: number 10 started 14 days and 2 to 20 hours ago.
    const begun = i * 1.4 * DAY + luck.whole(2, 20) * HOUR;
    return lines.map((line, n): Omit<Letter, 'id'> => {
      // A leading “>” marks a line written by the firm. It decides sender, recipient, label and
      // signature, and is cut from the text.
      const isOurs = line.startsWith('>');
      const text = line
        .replace('>', '')
        .replaceAll('{name}', contact.name!)
        .replaceAll('{company}', contact.company_name!);
      // A text that mentions “attached” gets a drawing. Otherwise this is false, and spreading it
      // below adds nothing.
      const plan = /attached/.test(text) && {
        files: [{ name: 'Drawing.pdf', size: 1700, content: drawingFor(contact.company_name!) }],
      };
      // Answers follow at intervals of five hours, but are at least an hour old. In a conversation
      // begun two hours ago, the second mail would be three hours in the future and is set to an
      // hour ago instead. Incoming mails are unread only in the first four conversations.
      return {
        mailbox: STORE_MAILBOX,
        subject: (n ? 'Re: ' : '') + subject!.replaceAll('{company}', contact.company_name!),
        from: isOurs ? STORE : sender,
        author: isOurs ? 201 : undefined,
        to: [isOurs ? sender.email : STORE.email],
        contact: isOurs ? null : { name: sender.name, image_url: null },
        date: ago(Math.max(begun - n * 5 * HOUR, HOUR)),
        body_plain: `${text}\n\n${isOurs ? 'Miriam Castellanos\nCorvane Chicago' : sender.name}`,
        labels: [{ label_id: isOurs ? 'SENT' : 'INBOX' }],
        is_read: isOurs || i > 3,
        ...plan,
      };
    });
  });
  return numbered([...talks.flat(), ...OTHER_MAILS.map(otherLetter)], 1);
}

/** Generates the mails in a user's personal mailbox. */
export const makeOwnLetters = (mailbox: string, address: string) =>
  OWN_MAILS.map((mail) => ({ ...otherLetter(mail), mailbox, to: [address] }));

/**
 * Derives the id from the number, so unique numbers give unique ids: 1 becomes 1001, which is
 * “g3e9” in hexadecimal.
 */
export const gmailId = (id: number) => `g${(id + 1000).toString(16)}`;

/** Sorts mails by date, newest last, and gives them ids. */
export const numbered = (letters: Omit<Letter, 'id'>[], first: number): Letter[] =>
  letters
    .sort((a, b) => (a.date < b.date ? -1 : 1))
    .map((letter, i) => ({ ...letter, id: first + i, gmail_id: gmailId(first + i) }));

/**
 * Describes the PDF by its title and lines instead of holding its bytes.
 */
const drawingFor = (company: string): Recipe => ({
  kind: 'pdf',
  title: 'Drawing',
  lines: [company, 'Seat height 18 in, back height 42 in.', 'All measurements are to be checked.'],
});

/**
 * Addresses the mail to the store; `makeOwnLetters` then replaces mailbox and recipient. Without
 * further details a mail is in the inbox and already read.
 */
function otherLetter({ days, labels = ['INBOX'], unread, ...mail }: OtherMail): Omit<Letter, 'id'> {
  return {
    ...mail,
    mailbox: STORE_MAILBOX,
    to: [STORE.email],
    date: ago(days * DAY),
    labels: labels.map((label_id) => ({ label_id })),
    is_read: !unread,
  };
}
