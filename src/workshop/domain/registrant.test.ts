/*
 * Checks the validation and trimming of the owner's details against one valid contact, altered a
 * field at a time or nearly so. No rendering or network is involved.
 */
import { reviewRegistrant, trimmedContact, type RegistrantContact } from './registrant';

/**
 * Valid only once trimmed: the e-mail, country and postal code carry stray spaces, and the country
 * is in small letters.
 */
const nuria: RegistrantContact = {
  FirstName: 'Nuria',
  LastName: 'Costa',
  Email: ' nuria@example.com',
  PhoneNumber: '+52.2225550199',
  AddressLine1: 'Calle 5 de Mayo 12',
  CountryCode: 'mx ',
  State: 'Puebla',
  City: 'Puebla',
  ZipCode: '72000 ',
};

// Each row is laid over the valid contact. `toEqual` compares the whole result, so an unexpected
// extra error fails too.
test.each<[string, RegistrantContact, object]>([
  ['all there', {}, {}],
  ['a blank field', { ZipCode: ' ' }, { ZipCode: 'Completa código postal.' }],
  ['an address without a dot', { Email: 'n@example' }, { Email: 'Escribe un email válido.' }],
  [
    'a calling code alone',
    { PhoneNumber: '+52.' },
    { PhoneNumber: 'Revisa el prefijo y el número de teléfono.' },
  ],
  [
    'a country by its name',
    { CountryCode: 'México' },
    { CountryCode: 'Usa las dos letras del país: US, MX, CO, ES…' },
  ],
  ['no state', { State: '' }, { State: 'Selecciona un estado o provincia de la lista.' }],
  [
    'a state of another country',
    { CountryCode: 'CA' },
    { State: 'Selecciona un estado o provincia de la lista.' },
  ],
  ['a province by its code', { CountryCode: 'CA', State: 'QC' }, {}],
  ['a country without states', { CountryCode: 'PR', State: '' }, {}],
])('reviews %s', (_, changed, errors) =>
  expect(reviewRegistrant({ ...nuria, ...changed })).toEqual(errors),
);

// Of nine fields, eight are reported: a state is demanded only when the country has a list of
// them.
test('asks for whatever nobody has touched, and sends no blanks', () => {
  expect(Object.keys(reviewRegistrant({}))).toHaveLength(8);
  expect(trimmedContact(nuria)).toMatchObject({
    Email: 'nuria@example.com',
    CountryCode: 'MX',
    ZipCode: '72000',
  });
});
