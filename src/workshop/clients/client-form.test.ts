/*
 * Tests how a client becomes form fields, how the fields become a request body, and how contact
 * details are turned into a line of text and into links.
 */
import { datosCliente, formCliente } from './client-form';
import { callAddress, contactLine, mailAddress } from './contact';

const ana = { id: 1, nombre: 'Ana Ruiz' };
/**
 * Each list has one empty text, which gives the form an input to draw.
 */
const empty = { nombre: '', empresa: '', direccion: '', telefonos: [''], emails: [''] };

// The single `telefono` counts only if the list `telefonos` has no entries: with '1' and '2' in
// the list, '3' is ignored.
test.each([
  ['a new client', undefined, empty],
  ['a client with little', { ...ana, empresa: null }, { ...empty, nombre: 'Ana Ruiz' }],
  [
    'a client with a single number and address',
    { ...ana, telefonos: [], telefono: '1', email: 'a@b.example' },
    { ...empty, nombre: 'Ana Ruiz', telefonos: ['1'], emails: ['a@b.example'] },
  ],
  [
    'a client with several',
    { ...ana, telefonos: ['1', '2'], telefono: '3' },
    { ...empty, nombre: 'Ana Ruiz', telefonos: ['1', '2'] },
  ],
])('the form of %s', (_, client, form) => expect(formCliente(client)).toEqual(form));

test('what is saved has no blanks around it and no empty rows', () => {
  const typed = { nombre: ' Ana ', empresa: ' ', direccion: ' Sur 3 ', emails: [' ', ''] };
  // Blank optional texts become null, while blank rows vanish and the others keep their order.
  expect(datosCliente({ ...typed, telefonos: ['', ' 2 ', ' ', '1'] })).toEqual({
    nombre: 'Ana',
    empresa: null,
    direccion: 'Sur 3',
    telefonos: ['2', '1'],
    emails: [],
  });
});

// The line uses the single fields: a number that is only in `telefonos` doesn't show.
test.each([
  [{ empresa: 'Sur', telefono: '1', email: 'a@b.example' }, 'Sur · 1 · a@b.example'],
  [{ empresa: '', telefono: null, email: 'a@b.example' }, 'a@b.example'],
  [{ telefonos: ['1'] }, 'Sin contacto'],
])('the line of %j', (contact, line) => expect(contactLine({ ...ana, ...contact })).toBe(line));

test('addresses that call and write', () => {
  expect(callAddress('+52 (222) 555-0143')).toBe('tel:+522225550143');
  expect(mailAddress('a&b@c.example')).toBe('mailto:a%26b%40c.example');
});
