/*
 * Serves a workshop's mail: listing and opening letters, downloading attachments, archiving,
 * sending, adding mailboxes and changing settings. Handlers share the world's state, where letters
 * are appended by addLetter and changed in place. A sent letter is stored as 'queued' and stays
 * so; directionOf works out its status from its age at each read. With peopleReact on, a timer
 * later adds a simulated answer to the same list.
 */
import type { BandejaCorreo, Buzon, MensajeCorreo } from '@/workshop/mail/types';

import { addLetter, answerMail, checkAddresses, checkFiles, directionOf } from './delivery';
import { keepFile } from './files';
import { makeLetters, type Letter } from './letters';
import { found, isBlank, refuse } from '../../answers';
import type { Books } from '../../books';
import { ago } from '../../clock';
import { askedRow, ownRows, ownWorkshop, shown } from '../../own-records';
import type { Api, Ctx } from '../../types';
import { moveOrdersOn } from '../workshop/domain-orders';
import { openMailbox } from '../workshop/mailboxes';

export { answerMail } from './delivery';

/**
 * The set holds those who opted out, so notifications are on until a workshop turns them off.
 */
export const seed = (books: Books) => ({
  /** The mails of all mailboxes, newest last. */
  letters: makeLetters(books),
  /** Ids of the workshops that turned off notifications of new mails. */
  withoutNotifications: new Set<number>(),
});

/** The response for a workshop that has no mailbox yet. */
const NO_MAILBOX: Buzon = { id: 0, address: '', status: 'inactive', display_name: '' };
/**
 * Must exceed the 7 seconds after which directionOf gives a final status. A shorter delay would
 * find the letter still 'sending', and no answer would come.
 */
const ANSWER_AFTER_MS = 20_000;

/**
 * Calls moveOrdersOn before reading the mailboxes, so the rows include whatever that call changed.
 */
function ownMailboxes(c: Ctx) {
  const world = c.get('world');
  moveOrdersOn(world);
  return ownRows(c, world.mailboxes);
}

/**
 * Takes ids from the query as text and from the body as numbers: '2' and 2 find the same mailbox.
 * An undefined id becomes NaN, which equals no id.
 */
function askedMailbox(c: Ctx, id: unknown) {
  return found(ownMailboxes(c).find((one) => one.id === Number(id)));
}

/**
 * Drops the fields that are internal to the server, including files, whose content is a function.
 * The derived direction must come after the spread to replace the stored one.
 */
function record(letter: Letter): Omit<MensajeCorreo, 'attachments'> {
  const { taller, mailbox_id, files, isArchived, request_id, ...told } = letter;
  return { ...told, direction: directionOf(letter) };
}

export function paths(api: Api) {
  api.get('/taller/correo', (c) => {
    const { mail } = c.get('world');
    const taller = ownWorkshop(c);
    const mailboxes = ownMailboxes(c).map(shown);
    const asked = c.req.query('mailbox_id');
    const mailbox = asked ? shown(askedMailbox(c, asked)) : (mailboxes[0] ?? NO_MAILBOX);
    // Letters are stored in the order they were added, so reversing puts the latest additions
    // first. It is done on the new array from map(), which leaves the stored order alone.
    const data: BandejaCorreo = {
      ...mailbox,
      message_emails: !mail.withoutNotifications.has(taller),
      mailboxes,
      messages: ownRows(c, mail.letters)
        .filter(({ mailbox_id, isArchived }) => mailbox_id === mailbox.id && !isArchived)
        .map(record)
        .reverse(),
    };
    return c.json({ data });
  });

  api.get('/taller/correo/mensajes/:id{\\d+}', async (c) => {
    const world = c.get('world');
    const letter = askedRow(c, world.mail.letters);
    // Opening a letter marks it as read; ??= keeps the time of the first opening.
    letter.read_at ??= ago();
    // The size is known only once the content exists, so every attachment is generated here. The
    // index is what the download route expects.
    const attachments = letter.files.map(async ({ name, mime, content }, i) => ({
      index: i,
      name,
      mime,
      size: (await content(world)).byteLength,
    }));
    return c.json({ data: { ...record(letter), attachments: await Promise.all(attachments) } });
  });

  api.get('/taller/correo/mensajes/:id{\\d+}/adjuntos/:index{\\d+}', async (c) => {
    const { files } = askedRow(c, c.get('world').mail.letters);
    const { mime, content } = found(files[Number(c.req.param('index'))]);
    return c.body(await content(c.get('world')), 200, { 'content-type': mime });
  });

  api.put('/taller/correo/mensajes/:id{\\d+}/archivar', (c) => {
    // The letter stays in the list of letters and can still be opened by its id; just the inbox
    // leaves it out.
    askedRow(c, c.get('world').mail.letters).isArchived = true;
    return c.json({ success: true });
  });

  api.post('/taller/correo/enviar', async (c) => {
    const world = c.get('world');
    const { 'cc[]': cc = [], 'attachments[]': files = [], ...sent } = c.get('body');
    const { to, subject, body, request_id, mailbox_id = ownMailboxes(c)[0]?.id } = sent;
    // Comes before the checks, so a retry of a stored mail gets its present status and adds
    // nothing. A retry 4 seconds after the first request gets 'sending'.
    const earlier = ownRows(c, world.mail.letters).find((one) => one.request_id === request_id);
    if (earlier) return c.json({ data: { status: directionOf(earlier) } });

    const { id, taller, address, display_name, status } = askedMailbox(c, mailbox_id);
    if (status !== 'active') refuse(422, 'Este buzón todavía no está activo.');
    if ([subject, body, request_id].some(isBlank)) refuse(422, 'Escribe el asunto y el mensaje.');
    // The checks precede addLetter, so a refused mail leaves no letter behind.
    for (const one of [to, ...cc]) checkAddresses(one);
    checkFiles(files);
    // The uploads are awaited while the argument is built, so the letter gets its id and joins the
    // list once all its files are in memory.
    const letter = addLetter(world, {
      taller,
      mailbox_id: id,
      request_id,
      direction: 'queued',
      sender: address,
      sender_name: display_name,
      recipient: to,
      cc,
      subject,
      body,
      created_at: ago(),
      files: await Promise.all(files.map(keepFile)),
    });
    // The request doesn't wait for the timer. The status is worked out again when it fires, so a
    // mail that failed gets no answer.
    if (world.peopleReact) {
      setTimeout(
        () => directionOf(letter) === 'sent' && answerMail(world, letter),
        ANSWER_AFTER_MS,
      );
    }
    return c.json({ data: { status: 'queued' } }, 201);
  });

  api.post('/taller/correo/buzones', (c) => {
    const world = c.get('world');
    const { name } = c.get('body');
    const domain = ownRows(c, world.domainOrders).find(({ status }) => status === 'active')?.domain;
    if (!domain) refuse(422, 'Primero configura tu dominio.');
    // Separators must stand singly between letters or digits: 'ana.ruiz' passes, 'Ana', 'ana.' and
    // 'ana..ruiz' don't.
    if (!/^[a-z\d]+([._-][a-z\d]+)*$/.test(name)) {
      refuse(422, 'Usa letras sin acento, números, puntos o guiones.');
    }
    const address = `${name}@${domain}`;
    if (ownMailboxes(c).some((one) => one.address === address)) {
      refuse(422, `${address} ya existe.`);
    }
    const mailbox = openMailbox(world, { taller: ownWorkshop(c), address, display_name: '' });
    return c.json({ data: shown(mailbox) }, 201);
  });

  api.put('/taller/correo/remitente', (c) => {
    const { mailbox_id, display_name } = c.get('body');
    if (isBlank(display_name)) refuse(422, 'Escribe el nombre del remitente.');
    // Letters carry their own copy of the sender's name, so earlier ones keep the old name.
    askedMailbox(c, mailbox_id).display_name = display_name;
    return c.json({ success: true });
  });

  api.put('/taller/correo/preferencias', (c) => {
    const { withoutNotifications } = c.get('world').mail;
    if (c.get('body').message_emails) withoutNotifications.delete(ownWorkshop(c));
    else withoutNotifications.add(ownWorkshop(c));
    return c.json({ success: true });
  });
}
