/*
 * Generates the letters that the mailboxes start with. talkAbout turns a quote into a conversation
 * with a stage and a first day, and thread writes its mails from templates. makeLetters merges
 * these with the other sample mails, drops those that would lie in the future, sorts and numbers
 * the rest, and appends the firm's letters. Random choices are keyed by the quote's number.
 */
import { messageDraft } from '@/workshop/mail/message-draft';
import type { MensajeCorreo } from '@/workshop/mail/types';
import { paymentTotals } from '@/workshop/records/payments';
import type { Cotizacion } from '@/workshop/records/types';

import { EXCHANGES, ROUTINE, SHORT_REPLIES, type Facts, type Stage } from './client-threads';
import { clothPicture, quoteFile, supplierOffer, type MailFile } from './files';
import { makeFirmLetters } from './firm-mails';
import { OTHER_MAILS, type OtherMail } from './other-mails';
import type { Books } from '../../books';
import { isPersonal } from '../../books/people';
import { taller } from '../../books/sales';
import { ago, day, daysBetween, instant, MINUTE } from '../../clock';
import { longDay, money } from '../../documents/wording';
import { luckOf } from '../../luck';
import type { Own } from '../../types';

/**
 * The stored form of a mail. In place of the attachments that the app receives, it holds files
 * that can produce their content; record() and the route for a single mail translate between the
 * two.
 */
export type Letter = Own<
  Omit<MensajeCorreo, 'attachments'> & {
    mailbox_id: number;
    files: MailFile[];
    /**
     * Unset means that the letter is in the inbox.
     */
    isArchived?: boolean;
    /** Idempotency key of a mail that the app sent. A retry with the same key isn't sent again. */
    request_id?: string;
  }
>;
type Draft = Omit<Letter, 'id' | 'taller'>;

/**
 * A sample conversation with a client about a quote. `from` is its first day, relative to today.
 */
type Talk = { stage: Stage; from: number; name: string; address: string; facts: Facts };

const SHOP = 'Tapicería Los Álamos';
const SIGNATURE = `\n\nMarta Ibáñez\n${SHOP}`;
/**
 * Counts conversations, not quotes: quotes that give none are skipped before the cut.
 */
const MOST_TALKS = 56;

/**
 * Generates the mails of Marta's workshop, about its newest quotes and other subjects, and those of
 * the firm.
 */
export function makeLetters(books: Books): Letter[] {
  // Exchanges are taken out with shift() below, so this works on a copy and leaves the shared
  // templates whole for another call.
  const unused = structuredClone(EXCHANGES);
  const talks = books.quotes.flatMap((quote) => talkAbout(quote, books) ?? []).slice(0, MOST_TALKS);
  const letters = talks.flatMap((talk) => {
    // Each exchange is used once, for a personal client at the same stage. Companies, and people
    // who come after a stage has run out, get the routine mail.
    const exchange = isPersonal(talk.name) ? unused[talk.stage].shift() : undefined;
    if (exchange) return thread(talk, exchange.subject ?? '{titulo}', exchange.mails);
    const { subject, text } = ROUTINE[talk.stage];
    const luck = luckOf(`reply-${talk.facts.cotizacion}`);
    // The '>' marks a mail from the workshop, as thread expects. With a chance of 0.6 the client
    // sends a short reply.
    return thread(talk, subject, [
      `>${text}`,
      ...(luck.happens(0.6) ? [luck.pick(SHORT_REPLIES)] : []),
    ]);
  });
  const now = ago();
  // Dates are compared as text, which needs ago() and instant() to share one format. Ids follow
  // the sorted order; the firm's start at 9501, so there is room for 500 letters before them.
  return [...letters, ...OTHER_MAILS.map(otherLetter)]
    .filter(({ created_at }) => created_at < now)
    .sort((a, b) => (a.created_at < b.created_at ? -1 : 1))
    .map((draft, i): Letter => ({ id: 9001 + i, taller, ...draft }))
    .concat(makeFirmLetters(books).map((letter, i) => ({ id: 9501 + i, ...letter })));
}

/**
 * Negative for a date in the past.
 */
const daysUntil = (date: string) => daysBetween(day(), date);

function talkAbout(quote: Cotizacion, { clients, jobs, payments }: Books): Talk | null {
  const { id, cliente_id, titulo, total, estado, valida_hasta } = quote;
  const client = clients.find((one) => one.id === cliente_id);
  const job = jobs.find(({ cotizacion_id }) => cotizacion_id === id);
  // The quote was written 30 days before it expires.
  const written = daysUntil(valida_hasta!) - 30;
  const due = job?.fecha_entrega ?? day(20);
  // The job's state, if there is a job, outranks the quote's. A quote that expires in 12 days was
  // written on day -18, so its job in progress starts the conversation on day -14. Other states
  // leave the stage undefined and end in null below.
  const [stage, from] =
    {
      enviada: ['sent', written] as const,
      rechazada: ['refused', written] as const,
      en_proceso: ['working', written + 4] as const,
      terminado: ['ready', -2] as const,
      entregado: ['delivered', daysUntil(due) + 3] as const,
    }[job?.estado ?? estado] ?? [];
  if (!stage || !client?.email) return null;

  const own = payments.filter(({ trabajo_id }) => trabajo_id === job?.id);
  // Amounts and dates are already worded here, because thread inserts the facts as plain text.
  const facts: Facts = {
    nombre: isPersonal(client.nombre) ? client.nombre.split(' ')[0]! : 'buen día',
    titulo,
    cotizacion: id,
    total: money(total, 'MXN'),
    vence: longDay(valida_hasta!),
    orden: job?.id ?? 0,
    entrega: longDay(due),
    resto: money(total - paymentTotals(own).collected, 'MXN'),
  };
  return { stage, from, name: client.nombre, address: client.email, facts };
}

/**
 * The keys are the tags that the pattern in thread accepts; a new kind of file has to be added in
 * both places.
 */
const FILES = {
  pdf: ({ cotizacion }: Facts) => quoteFile(cotizacion),
  tela: () => clothPicture('la tela que me gusta', '#7A8F86'),
};

/** Creates the mails of a conversation, some hours or days apart. */
function thread({ from, name, address, facts }: Talk, title: string, mails: string[]): Draft[] {
  // A placeholder without a matching fact would show up as 'undefined' in the mail.
  const fill = (text: string) =>
    text.replace(/\{(\w+)\}/g, (_, fact: keyof Facts) => String(facts[fact]));
  const luck = luckOf(`mails-${facts.cotizacion}`);
  let date = from;
  let hour = luck.whole(9, 17);
  const letters: Draft[] = [];
  for (const written of mails) {
    const isOurs = written.startsWith('>');
    // Splits a template into text and an optional tag at its very end: '>Hola[pdf]' gives 'Hola'
    // and 'pdf'. The text is matched lazily so that it doesn't swallow the tag.
    const [, text, file] = /^>?([^]*?)(?:\[(pdf|tela)\])?$/.exec(written)!;
    const answered = letters.at(-1);
    const subject = fill(title);
    // The minutes start at 10 and so need no padding. The hour grows by at least one per mail,
    // which keeps a conversation in order within a day.
    const time = `${String(hour).padStart(2, '0')}:${luck.whole(10, 59)}`;
    const created_at = instant(day(date), time);
    // The workshop's replies quote the mail before them; the clients' don't. A draft has no id or
    // workshop yet, hence the cast.
    const quoted = isOurs && answered ? messageDraft(answered as Letter, 'reply').body : '';
    // Mailbox 1 and the box 'hola' belong together. Mails dated today are left unread.
    letters.push({
      mailbox_id: 1,
      ...parties(isOurs, 'hola', name, address),
      subject: answered ? `Re: ${subject}` : subject,
      body: fill(text!) + (isOurs ? SIGNATURE : '') + quoted,
      created_at,
      read_at: date === 0 ? null : created_at,
      files: file ? [FILES[file as keyof typeof FILES](facts)] : [],
    });
    hour += luck.whole(1, 4);
    // After 19:00 the conversation moves to the next morning: 18 plus 3 makes 21, so the next mail
    // is sent a day later, between 8 and 12.
    if (hour > 19) [date, hour] = [date + 1, luck.whole(8, 12)];
  }
  return letters;
}

function parties(isOurs: boolean, box: string, name: string, address: string) {
  const own = `${box}@losalamos.example`;
  return isOurs
    ? { direction: 'sent', sender: own, sender_name: SHOP, recipient: address }
    : { direction: 'inbound', sender: address, sender_name: name, recipient: own };
}

const OFFER = [
  supplierOffer,
  clothPicture('verde olivo', '#66703C'),
  clothPicture('azul petróleo', '#2E5A6B'),
];
/**
 * The order must match the ids in makeMailboxes, since a box's id is its position plus one:
 * 'admin' is 2.
 */
const BOXES = ['hola', 'admin', 'marta'];

function otherLetter(mail: OtherMail): Draft {
  const { box, who, address, cc = [], subject, body, when, sent, unread = false } = mail;
  // 25 means 25 minutes ago; [3, '17:40'] means 17:40 three days ago.
  const created_at =
    typeof when === 'number' ? ago(when * MINUTE) : instant(day(-when[0]), when[1]);
  // The delivery status is spread after parties(), so 'failed' or 'outbound' replaces the plain
  // 'sent'. For received mails that spread adds nothing.
  return {
    mailbox_id: 1 + BOXES.indexOf(box),
    ...parties(!!sent, box, who, address),
    ...(sent && { direction: sent }),
    cc,
    subject,
    body,
    created_at,
    read_at: unread ? null : created_at,
    files: mail.withOffer ? OFFER : [],
  };
}
