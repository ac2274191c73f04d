import { addressesIn, messageDraft } from '@/workshop/mail/message-draft';

import { ANSWERS } from './client-threads';
import type { Letter } from './letters';
import { nextId, refuse } from '../../answers';
import { ago } from '../../clock';
import type { World } from '../../types';

const [QUEUED_MS, SENDING_MS] = [3000, 7000];

/**
 * The current delivery status of a mail, which takes a few seconds to send. Addresses that end in
 * ".invalid" always fail.
 */
export function directionOf({ direction, created_at, recipient, cc }: Letter): string {
  if (direction !== 'queued') return direction;
  const age = Date.parse(ago()) - Date.parse(created_at);
  if (age < QUEUED_MS) return 'queued';
  if (age < SENDING_MS) return 'sending';
  return addressesIn(`${recipient},${cc}`).some((one) => one.endsWith('.invalid'))
    ? 'failed'
    : 'sent';
}

const MOST_FILES = 5;
const [LARGEST_FILE, LARGEST_SUM] = [5 * 1024 * 1024, 6 * 1024 * 1024];

export function checkFiles(files: File[]) {
  const sum = files.reduce((total, { size }) => total + size, 0);
  if (files.length > MOST_FILES || sum > LARGEST_SUM || files.some((f) => f.size > LARGEST_FILE)) {
    refuse(422, 'Los adjuntos son demasiado grandes.');
  }
}

/** Validates a comma-separated list of mail addresses, each with or without a name. */
export function checkAddresses(text: string) {
  for (const one of text.split(/[,;]/)) {
    if (!/^[^@]*?<?[^\s@<>]+@[^\s@<>]+\.[^\s@<>.]{2,}>?$/.test(one.trim())) {
      refuse(422, `La dirección «${one.trim()}» no es válida.`);
    }
  }
}

export function addLetter({ mail }: World, letter: Omit<Letter, 'id'>): Letter {
  const added = { id: nextId(mail.letters), ...letter };
  mail.letters.push(added);
  return added;
}

/** Simulates the recipient's reply to a mail. Default: the last mail that was sent with the app. */
export function answerMail(world: World, to = world.mail.letters.findLast((l) => l.request_id)!) {
  const [address = ''] = addressesIn(to.recipient);
  const client = world.clients.find(({ emails }) => emails?.includes(address));
  const former = world.mail.letters.find(({ sender }) => sender === address);
  const { taller, mailbox_id } = to;
  const { subject, body } = messageDraft(to, 'reply');
  const answers = world.mail.letters.filter((one) => one.sender === address).length;
  return addLetter(world, {
    taller,
    mailbox_id,
    direction: 'inbound',
    sender: address,
    sender_name: client?.nombre ?? former?.sender_name,
    recipient: to.sender,
    subject,
    body: ANSWERS[answers % ANSWERS.length] + body,
    created_at: ago(),
    read_at: null,
    files: [],
  });
}
