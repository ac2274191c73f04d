/*
 * Pins down the small rules behind the message screens: which contacts a search finds, how a last
 * line and a presence read, which photos are refused and what a photo sent alone puts in the
 * request. Most are tables of input and expected text.
 */
import { api } from '@/core/api/client';
import { onDeviceIn } from '@/core/dates/testing';

import { mensajes, type ContactoMensajes } from './api';
import { refusalOf } from './choose-photo';
import { matchingContacts, lastLine } from './contacts';
import { presenceLine } from './presence';

const contact = (name: string | null, last_message: ContactoMensajes['last_message'] = null) => ({
  person_id: 1,
  name,
  last_message,
  unread_count: 0,
});

// 'mart' finds both the start of a first name and the start of a surname, whatever the case.
// Contacts without a proper name are left out even when the search is empty.
test.each([
  ['mart', ['Marta Ibáñez', 'Ana Martín']],
  ['', ['Marta Ibáñez', 'Ana Martín', 'Pepe']],
  ['xyz', []],
])('looking for "%s" among the members finds %j', (search, names) => {
  const all = ['Marta Ibáñez', null, {} as string, 'Ana Martín', 'Pepe'].map((name) =>
    contact(name),
  );
  expect(matchingContacts(all, search).map(({ name }) => name)).toEqual(names);
});

test.each([
  [null, 'Iniciar conversación'],
  [{ is_from_me: false, message: 'Hola' }, 'Hola'],
  [{ is_from_me: true, message: '' }, 'Tú: Archivo adjunto'],
])('a conversation that ended with %j reads %s', (last, line) => {
  expect(lastLine(contact('Ana', last))).toBe(line);
});

describe('presence', () => {
  onDeviceIn('America/Mexico_City');
  // Carries no zone and is read as UTC, so the device in Mexico City, six hours behind, shows
  // 12:04.
  const seen = '2026-01-05 18:04:00';
  // In the third row the later of the two moments wins: 19:00 UTC becomes 13:00. In the last, ''
  // and 'ayer' aren't dates and the valid moment belongs to member 8, so nothing is known of
  // member 7.
  test.each([
    [{ online: ['7'] }, 'En línea'],
    [{ last_seen: { 7: seen } }, 'Últ. conexión: 5 ene, 12:04'],
    [{ last_seen: { 7: seen }, last_active: { 7: '2026-01-05T19:00Z' } }, /13:00/],
    [{ last_seen: { 7: '', 8: seen }, last_active: { 7: 'ayer' } }, null],
  ])('%j reads %s', (known, line) => {
    const presence = { online: [], last_seen: {}, last_active: {}, ...known };
    const shown = presenceLine(presence, 7);
    if (line instanceof RegExp) expect(shown).toMatch(line);
    else expect(shown).toBe(line);
  });
});

// The limit is inclusive: 10 × 1024 × 1024 bytes pass and one more is refused. An unknown size or
// type is let through.
test.each([
  [{ size: 10_485_760, type: 'image/webp' }, undefined],
  [{ size: 10_485_761, type: 'image/jpeg' }, 'Foto demasiado grande'],
  [{ size: 5, type: 'image/gif' }, 'Formato no compatible'],
  [{ size: null, type: null }, undefined],
])('a picture of %j is refused as %s', (photo, title) => {
  expect(refusalOf({ uri: 'x', name: null, ...photo })?.[0]).toBe(title);
});

test('a photo without text, name and type goes alone, as a JPEG', async () => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  const append = jest.spyOn(FormData.prototype, 'append');
  await mensajes.enviar(7, '', { uri: 'file:///a', name: null, type: null, size: null });
  const part = { uri: 'file:///a', name: 'foto.jpg', type: 'image/jpeg' };
  // The whole list of calls is compared, so an empty text must not add a field of its own.
  expect(append.mock.calls).toEqual([['files[]', part]]);
  expect(post).toHaveBeenCalledWith('/velmora/mensajes/7', expect.any(FormData), {
    timeout: 120_000,
  });
});
