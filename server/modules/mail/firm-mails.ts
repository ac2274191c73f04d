/*
 * Turns the text templates into letters for the firm's mailbox. Each template is paired with one
 * of the firm's contacts, its placeholders are filled, and it yields an inbound question plus a
 * sent reply if it has an answer. The letters come back without ids, because makeLetters numbers
 * them in the order given here.
 */
import type { Letter } from './letters';
import type { Books } from '../../books';
import { ago, DAY, HOUR } from '../../clock';

/** Ids of the firm's space (workstation) and of its mailbox. */
const [PLACE, MAILBOX] = [4, 4];
const FIRM_ADDRESS = 'hello@corvane.example';

/** Sample mails to the address on the firm's website, oldest first, with the firm's replies. */
const MAILS: [subject: string, body: string, answer?: string][] = [
  [
    'Do you still have the round booth?',
    'Hello,\n\nwe saw the round corner booth on your website. Is it still made, and does it come in oxblood?',
    'Hi {name},\n\nit is, and it does. The showroom has one: come and sit in it any weekday until six.',
  ],
  [
    'Booths for {company}',
    'Good morning,\n\nwe are remodeling {company} and need something sturdier than chairs along one wall, about 38 feet. Who could come by and measure?',
    'Good morning {name},\n\nTheo Brandt could come on Thursday at ten. Would that suit you?',
  ],
  [
    'Visit to the showroom',
    'Hi,\n\nmy partner and I would like to see fabrics on Saturday. Are you open?',
  ],
  [
    'Thank you',
    'The benches at {company} look wonderful, and the crew left the room cleaner than they found it. Please tell them.',
  ],
  [
    'Question about an estimate',
    'Hello,\n\nis the removal of the old booths part of the price? I could not find it in the estimate.',
  ],
];

/** Generates the mails in the firm's mailbox. */
export function makeFirmLetters({ firm }: Books): Omit<Letter, 'id'>[] {
  return MAILS.flatMap(([subject, body, answer], i) => {
    // Template i takes contact 12 + i, so with five templates the contacts 12 to 16 must exist and
    // have a name and an email.
    const { name, lastname, company_name, email } = firm.contacts[12 + i]!;
    const fill = (text: string) =>
      text.replaceAll('{name}', name!).replaceAll('{company}', company_name ?? 'our diner');
    // Spaces the mails 1.7 days apart: the first is 8.5 days minus 30 hours old (174 hours), the
    // last 40.8 minus 30, or 10.8 hours.
    const age = (MAILS.length - i) * 1.7 * DAY - 30 * HOUR;
    const mail = { taller: PLACE, mailbox_id: MAILBOX, files: [] };
    // The last two templates stay unread; the others were read an hour after they arrived.
    const isNew = i > 2;
    const question = {
      ...mail,
      direction: 'inbound',
      sender: email!,
      sender_name: `${name} ${lastname}`,
      recipient: FIRM_ADDRESS,
      subject: fill(subject),
      body: `${fill(body)}\n\n${name} ${lastname}`,
      created_at: ago(age),
      read_at: isNew ? null : ago(age - HOUR),
    };
    if (!answer) return [question];
    // Copies the question, then swaps the two parties and dates the reply three hours later. The
    // overrides must follow the spread.
    const reply = {
      ...question,
      direction: 'sent',
      sender: FIRM_ADDRESS,
      sender_name: 'Corvane Chicago',
      recipient: email!,
      subject: `Re: ${question.subject}`,
      body: `${fill(answer)}\n\nMiriam Castellanos\nCorvane Chicago`,
      created_at: ago(age - 3 * HOUR),
    };
    return [question, reply];
  });
}
