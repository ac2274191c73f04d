/*
 * Serves the store's mailbox and the personal mailboxes of the staff: folders, single mails,
 * labels, sending, attachments and the connection of a new mailbox. The mails of all mailboxes are
 * in one array, and each carries the id of its mailbox. Folders are derived from labels, so moving
 * a mail means changing its labels. Lists and sending take the mailbox from the request, whereas a
 * single mail is searched for in all mailboxes that the user can reach. Within a mailbox the mails
 * run from old to new: sending appends, and the list is reversed for the answer.
 */
import { isEmail } from '@/core/format/email';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import type { EmailAccount } from '@/corvane/conversations/mail/email-message';
import { getEmailPreview } from '@/corvane/conversations/mail/email-text';
import { htmlToText } from '@/corvane/conversations/mail/html-to-text';
import { fullName } from '@/corvane/kit/format/names';

import { gmailId, makeLetters, makeOwnLetters, numbered, STORE, type Letter } from './letters';
import { addressIn, allSent, checkFields, found, nextId, refuse, rowById } from '../../answers';
import type { Books } from '../../books';
import { ago } from '../../clock';
import { contentSent, sendFile } from '../../file-content';
import { listAnswer } from '../../firm-records';
import type { Account, Api, Ctx, World } from '../../types';

/**
 * `person` is the id of the owner. It decides who can use the mailbox and is removed before the
 * account is sent to the app.
 */
type PersonalAccount = EmailAccount & { id: number; email: string; person: number };

/** The connected Google mailboxes, with their mails. */
export const seed = (books: Books) => ({
  letters: makeLetters(books),
  personal: [] as PersonalAccount[],
});

/**
 * The folders whose unread mails are counted. All but ALL_INBOX are also labels; ALL_INBOX is
 * worked out in `isIn`.
 */
const FOLDERS = ['ALL_INBOX', 'INBOX', 'STARRED', 'SENT', 'DRAFT', 'SPAM', 'TRASH'];

const has = ({ labels }: Letter, label: string) =>
  labels.some(({ label_id }) => label_id === label);
/**
 * The trash hides a mail from the other folders without removing their labels: a mail labelled
 * INBOX and TRASH appears only in the trash. ALL_INBOX takes everything but spam, drafts and
 * trash, so it also has sent and archived mails.
 */
const isIn = (letter: Letter, folder: string) =>
  (folder === 'TRASH' || !has(letter, 'TRASH')) &&
  (folder === 'ALL_INBOX' ? !has(letter, 'SPAM') && !has(letter, 'DRAFT') : has(letter, folder));

/** The mailbox that a request refers to. Personal mailboxes can only be read by their owner. */
function mailboxOf(c: Ctx): string {
  // Reading requests name the mailbox in the query, sending ones in the body. If both have a
  // field, the query wins.
  const { account_type, account_id, workstation_id } = { ...c.get('body'), ...c.req.query() };
  if (account_type !== 'personal') return `workstation-${workstation_id}`;
  const own = ownAccounts(c);
  // Without an id the user's first mailbox is taken. The search covers only the user's own
  // accounts, so the id of a colleague's mailbox finds nothing.
  const account = account_id ? own.find(({ id }) => id === Number(account_id)) : own[0];
  return `personal-${found(account).id}`;
}

/**
 * The ownership test that the other functions build on: what isn't in this list can't be listed,
 * sent from or disconnected.
 */
const ownAccounts = (c: Ctx) =>
  c.get('world').gmail.personal.filter(({ person }) => person === c.get('account').personId);

const lettersOf = (c: Ctx) => {
  const mailbox = mailboxOf(c);
  return c.get('world').gmail.letters.filter((letter) => letter.mailbox === mailbox);
};

/** A mail as sent to the app, with URLs of its images and attachments on this server. */
function shown(c: Ctx, stored: Letter) {
  // The fields named here stay on the server. Of the files, only name, size and URL are sent, and
  // the content is fetched separately.
  const { mailbox, files = [], client_token, author, ...letter } = stored;
  // Stored HTML has “{server}” in place of the address, which is filled in for each request. The
  // number at the end of an attachment's URL is its position in `files`, and the download route
  // reads it in the same way.
  return {
    ...letter,
    body_html: letter.body_html?.replaceAll('{server}', addressIn(c, '')),
    snippet: letter.snippet ?? getEmailPreview(letter).slice(0, 120),
    is_starred: has(stored, 'STARRED'),
    is_unread: !stored.is_read,
    has_attachments: files.length > 0,
    attachments: files.map(({ name, size }, i) => ({
      name,
      size,
      url: addressIn(c, `/admin/gmail/files/${letter.gmail_id}/${i}`),
    })),
  };
}

export function paths(api: Api) {
  api.get('/admin/user-gmail/accounts', (c) => {
    // Only workstation 4 has a shared mailbox; for others the account is null.
    const isStore = Number(c.req.query('workstation_id')) === 4;
    return c.json({
      data: {
        workstation_account: isStore ? { id: 900, ...STORE, display_name: STORE.name } : null,
        personal_accounts: ownAccounts(c).map(({ person: _, ...account }) => account),
      },
    });
  });

  api.delete('/admin/user-gmail/accounts/:id', (c) => {
    const { gmail } = c.get('world');
    // Looks only among the user's own accounts, so nobody can disconnect the mailbox of somebody
    // else.
    const { id } = rowById(c, ownAccounts(c));
    gmail.personal = gmail.personal.filter((account) => account.id !== id);
    // The mails must go with the account. A mailbox that is connected again gets the same id, so
    // mails left behind would appear beside the newly made ones.
    gmail.letters = gmail.letters.filter(({ mailbox }) => mailbox !== `personal-${id}`);
    return c.json({ success: true });
  });

  api.post('/admin/user-gmail/redirect', (c) => {
    const { return_url } = c.get('body');
    // `URLSearchParams` encodes the return address, so a “?” or “&” in it doesn't break up the
    // query of the sign-in page.
    const query = new URLSearchParams({ return_url, person: String(c.get('account').personId) });
    return c.json({ data: { auth_url: addressIn(c, `/gmail-sign-in?${query}`) } });
  });

  api.get('/admin/gmail/emails', (c) => {
    const folder = c.req.query('folder') ?? 'INBOX';
    const asked = lettersOf(c).filter((letter) => isIn(letter, folder));
    // Reversing gives the newest mail first. `toReversed` makes a copy, and the HTML body is
    // searched as text so that a word doesn't match the name of a tag.
    return listAnswer(c, asked.toReversed(), {
      words: ({ subject, from, body_plain, body_html }) => [
        subject,
        from.name,
        from.email,
        body_plain,
        htmlToText(body_html),
      ],
      shown: (letter) => shown(c, letter),
    });
  });

  api.get('/admin/gmail/emails/:id', (c) =>
    c.json({ data: shown(c, letterOf(c, c.req.param('id'))) }),
  );

  api.get('/admin/gmail/folder-counts', (c) => {
    const letters = lettersOf(c);
    // A mail counts in each folder that shows it: an unread one with a star in the inbox adds 1 to
    // INBOX, STARRED and ALL_INBOX.
    const unread = (folder: string) =>
      letters.filter((letter) => isIn(letter, folder) && !letter.is_read).length;
    return c.json({
      data: { folder_counts: Object.fromEntries(FOLDERS.map((id) => [id, unread(id)])) },
    });
  });

  // Nothing is fetched here, as the mails are already in the world; the app only needs an answer.
  api.post('/admin/gmail/sync', (c) => c.json({ success: true }));

  // Registers a route that finds one mail and changes it. `field` is the name under which the body
  // has the mail's id, which differs for the star.
  const change = (action: string, make: (letter: Letter) => void, field = 'message_id') =>
    api.post(`/admin/gmail/${action}`, (c) => {
      make(letterOf(c, c.get('body')[field]));
      return c.json({ success: true });
    });
  // Removes the label before adding it, so a mail that is put in the trash twice still has the
  // label once.
  const toggle = (letter: Letter, label: string, on: boolean) => {
    letter.labels = letter.labels.filter(({ label_id }) => label_id !== label);
    if (on) letter.labels.push({ label_id: label });
  };
  change('toggle-star', (letter) => toggle(letter, 'STARRED', !has(letter, 'STARRED')), 'emailId');
  // Archiving only takes away the INBOX label, so the mail can still be found in ALL_INBOX.
  change('archive', (letter) => toggle(letter, 'INBOX', false));
  change('trash', (letter) => toggle(letter, 'TRASH', true));
  change('mark-read', (letter) => void (letter.is_read = true));
  change('mark-unread', (letter) => void (letter.is_read = false));

  // The three actions differ only in that a reply or a forward must name a mail that the user can
  // reach.
  for (const action of ['send', 'reply', 'forward']) {
    api.post(`/admin/gmail/${action}`, async (c) => {
      const { message_id, client_token, ...fields } = c.get('body');
      if (action !== 'send') letterOf(c, message_id);
      // The recipients can come under three names, and the first that is present is used.
      const to = allSent<string>(fields.recipients ?? fields.to ?? fields['to[]']);
      // The empty list is tested first, because `every` is true for an empty list and would let a
      // mail without recipients through.
      checkFields({
        recipients:
          (!to.length && 'Name somebody to write to.') ||
          (!to.every(isEmail) && 'This is not an address.'),
      });
      await sendLetter(c, {
        to,
        subject: fields.subject,
        body_plain: fields.body,
        client_token,
        files: allSent<File>(fields['files[]']),
      });
      return c.json({ success: true });
    });
  }
}

/** Sends a mail. A retry after a lost response has the same `client_token` and isn't sent again. */
async function sendLetter(
  c: Ctx,
  {
    files,
    ...fields
  }: Pick<Letter, 'to' | 'subject' | 'body_plain' | 'client_token'> & { files: File[] },
) {
  const { letters, personal } = c.get('world').gmail;
  const { client_token } = fields;
  // The route still reports success for a repeated mail, so the app stops trying. Mails without a
  // token are not compared and are sent each time.
  if (client_token && letters.some((letter) => letter.client_token === client_token)) return;
  const mailbox = mailboxOf(c);
  // A match means that the mail leaves from a personal mailbox and carries its address. Otherwise
  // the store is the sender, and `author` still records who wrote it.
  const own = personal.find(({ id }) => mailbox === `personal-${id}`);
  const id = nextId(letters);
  // The mail is stored as read, so it doesn't add to the unread count of SENT. The files are read
  // before the push, so it never appears in a list without its attachments.
  letters.push({
    ...fields,
    id,
    gmail_id: gmailId(id),
    mailbox,
    from: own ? { name: own.name ?? '', email: own.email } : STORE,
    author: c.get('account').personId,
    date: ago(),
    labels: [{ label_id: 'SENT' }],
    is_read: true,
    files: await Promise.all(
      files.map(async (file) => ({
        name: file.name,
        size: file.size,
        content: await contentSent(file),
      })),
    ),
  });
}

/**
 * Accepts both ids of a mail: “g3e9” and 1 mean the same one. Mails in a workstation's mailbox are
 * open to each user, those in a personal mailbox only to its owner.
 */
const letterOf = (c: Ctx, id: unknown) => {
  const { letters } = c.get('world').gmail;
  const own = ownAccounts(c).map((account) => `personal-${account.id}`);
  return found(
    letters.find(
      (letter) =>
        (letter.gmail_id === id || letter.id === Number(id)) &&
        (letter.mailbox.startsWith('workstation') || own.includes(letter.mailbox)),
    ),
  );
};

/** Connects a user's personal mailbox, as after signing in with Google. */
function connectMailbox({ gmail }: World, { personId, name, lastname, email }: Account) {
  // Connecting a second time changes nothing, so the mails aren't added twice.
  if (gmail.personal.some(({ person }) => person === personId)) return;
  // The id is derived from the person, 1201 for person 201, so it is the same after disconnecting
  // and connecting again.
  const id = personId + 1000;
  const own = makeOwnLetters(`personal-${id}`, email);
  // Numbering continues after the ids already in use, because the mails of all mailboxes share one
  // array and are found by id.
  gmail.letters.push(...numbered(own, nextId(gmail.letters)));
  gmail.personal.push({
    id,
    person: personId,
    email,
    name: `${name} ${lastname}`,
    profile_picture: null,
  });
}

/** The mails to and from an address, in the format of a customer's message thread. */
export const mailsWith = ({ gmail, staff }: World, address: string): SmsMessage[] =>
  gmail.letters
    .filter(({ from, to }) =>
      [from.email, ...to].some((one) => one.toLowerCase() === address.toLowerCase()),
    )
    .map((letter) => [letter, staff.find(({ id }) => id === letter.author)] as const)
    .map(([letter, writer]) => ({
      id: `email_${letter.id}`,
      client_token: letter.client_token,
      channel: 'email',
      type: 'email',
      subject: letter.subject,
      body: letter.body_plain ?? htmlToText(letter.body_html),
      from: letter.from.email,
      from_name: writer ? fullName(writer.name, writer.lastname) : letter.from.name,
      from_email: letter.from.email,
      sender_avatar_url: writer?.image_path,
      to: letter.to.join(', '),
      direction: has(letter, 'SENT') ? 'outbound' : 'inbound',
      status: 'sent',
      created_at: letter.date,
    }));

/**
 * The form has no `action`, so the browser posts to the page's own address, and the query with the
 * return address and the person is sent again. `address` is put into the HTML as it is, so the
 * caller has to escape it.
 */
const SIGN_IN = (address: string) => `<!DOCTYPE html>
<html lang="en"><meta name="viewport" content="width=device-width"><title>Sign in</title>
<body style="font: 17px system-ui; max-width: 22em; margin: 4em auto; padding: 0 1em">
<h1 style="font-size: 1.4em">Connect your mailbox</h1>
<p>Corvane may read and send your mail.</p>
<form method="post"><button style="font: inherit; padding: .6em 1.4em">Allow</button></form>
<p><a href="${address}">Cancel</a></p></body></html>`;

/** Replaces Google's sign-in page. */
export function openPaths(api: Api) {
  const returnTo = (c: Ctx) => {
    const address = c.req.query('return_url') ?? '';
    // A scheme with “://” is required, so a web address or an app's own scheme passes and a bare
    // path such as “/home” doesn't. Spaces, quotes and angle brackets are refused because the
    // address is written into an HTML attribute.
    if (!/^(https?|[a-z][a-z\d.-]*):\/\/[^\s"<>]*$/i.test(address)) refuse(422, 'No way back.');
    return address;
  };
  // Only “&” is left to escape here, as the pattern above rules out quotes and angle brackets.
  api.get('/gmail-sign-in', (c) => c.html(SIGN_IN(returnTo(c).replaceAll('&', '&amp;'))));
  api.post('/gmail-sign-in', (c) => {
    const world = c.get('world');
    const person = Number(c.req.query('person'));
    connectMailbox(world, found(world.accounts.find(({ personId }) => personId === person)));
    return c.redirect(returnTo(c));
  });

  api.get('/admin/gmail/files/:letter/:index', (c) => {
    const { letter, index } = c.req.param();
    const { letters } = c.get('world').gmail;
    // An unknown mail, a mail without files and a position past the last file all end as undefined
    // and are handled alike.
    const { name, content } = found(
      letters.find(({ gmail_id }) => gmail_id === letter)?.files?.[Number(index)],
    );
    // The type is derived from the file's name, regardless of case; names with another ending pass
    // null.
    return sendFile(c, content, /\.pdf$/i.test(name) ? 'application/pdf' : null);
  });
}
