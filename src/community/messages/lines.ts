/*
 * Builds the adapter through which the shared sending code reads one conversation, adds a line to
 * it and recognises a sent message, all under the cache key of `threadQuery`.
 */
import type { Lines } from '@/community/send-once';

import { mensajes, photosOf, type HiloMensajes, type MensajeDirecto } from './api';
import { threadQuery } from './queries';

/** Tells `useWriting` how to load, send and recognise the messages to another member. */
export const linesWith = (
  userId: number | undefined,
  other: number,
  name: string | undefined,
): Lines<MensajeDirecto, HiloMensajes> => ({
  title: name ? `Tu mensaje a ${name}` : 'Tu mensaje',
  key: threadQuery(userId, other).queryKey,
  read: () => mensajes.leer(other),
  linesOf: ({ messages }) => messages,
  // A page runs from oldest to newest, so the new line goes last.
  withLine: (page, line) => ({ ...page, messages: [...page.messages, line] }),
  send: ({ text, photo }) => mensajes.enviar(other, text.trim(), photo),
  // A line not sent by the other member counts as the user's. Both texts are trimmed, because
  // `send` trims too.
  isIt: (line, { text, photo }) =>
    Number(line.outgoing_person_id) !== other &&
    (line.message ?? '').trim() === text.trim() &&
    photosOf(line).length > 0 === !!photo,
});
