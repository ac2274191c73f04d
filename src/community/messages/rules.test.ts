import { api } from '@/core/api/client';
import { onDeviceIn } from '@/core/dates/testing';

import { mensajes, type ContactoMensajes } from './api';
import { rechazoDe } from './choose-photo';
import { contactosQueCoinciden, ultimaLinea } from './contacts';
import { lineaDePresencia } from './presence';

jest.mock('@/core/device/secure-store');

const contacto = (name: string | null, last_message: ContactoMensajes['last_message'] = null) => ({
  person_id: 1,
  name,
  last_message,
  unread_count: 0,
});

test.each([
  ['mart', ['Marta Ibáñez', 'Ana Martín']],
  ['', ['Marta Ibáñez', 'Ana Martín', 'Pepe']],
  ['xyz', []],
])('looking for "%s" among the members finds %j', (busqueda, nombres) => {
  const todos = ['Marta Ibáñez', null, 'Ana Martín', 'Pepe'].map((name) => contacto(name));
  expect(contactosQueCoinciden(todos, busqueda).map(({ name }) => name)).toEqual(nombres);
});

test.each([
  [null, 'Iniciar conversación'],
  [{ is_from_me: false, message: 'Hola' }, 'Hola'],
  [{ is_from_me: true, message: '' }, 'Tú: Archivo adjunto'],
])('a conversation that ended with %j reads %s', (ultimo, linea) => {
  expect(ultimaLinea(contacto('Ana', ultimo))).toBe(linea);
});

describe('presence', () => {
  onDeviceIn('America/Mexico_City');
  const visto = '2026-01-05 18:04:00';
  test.each([
    [{ online: ['7'] }, 'En línea'],
    [{ last_seen: { 7: visto } }, 'Últ. conexión: 5 ene, 12:04'],
    [{ last_seen: { 7: visto }, last_active: { 7: '2026-01-05T19:00Z' } }, /13:00/],
    [{ last_seen: { 7: '', 8: visto }, last_active: { 7: 'ayer' } }, null],
  ])('%j reads %s', (sabido, linea) => {
    const presencia = { online: [], last_seen: {}, last_active: {}, ...sabido };
    const leida = lineaDePresencia(presencia, 7);
    if (linea instanceof RegExp) expect(leida).toMatch(linea);
    else expect(leida).toBe(linea);
  });
});

test.each([
  [{ size: 10_485_760, type: 'image/webp' }, undefined],
  [{ size: 10_485_761, type: 'image/jpeg' }, 'Foto demasiado grande'],
  [{ size: 5, type: 'image/gif' }, 'Formato no compatible'],
  [{ size: null, type: null }, undefined],
])('a picture of %j is refused as %s', (foto, titulo) => {
  expect(rechazoDe({ uri: 'x', name: null, ...foto })?.[0]).toBe(titulo);
});

test('a photo without text, name and type goes alone, as a JPEG', async () => {
  const post = jest.spyOn(api, 'post').mockResolvedValue({});
  const append = jest.spyOn(FormData.prototype, 'append');
  await mensajes.enviar(7, '', { uri: 'file:///a', name: null, type: null, size: null });
  const parte = { uri: 'file:///a', name: 'foto.jpg', type: 'image/jpeg' };
  expect(append.mock.calls).toEqual([['files[]', parte]]);
  expect(post).toHaveBeenCalledWith('/velmora/mensajes/7', expect.any(FormData), {
    timeout: 120_000,
  });
});
