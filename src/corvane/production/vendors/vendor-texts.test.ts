import { addressOf, contactLine } from './vendor-texts';

test.each([
  [
    { city: 'Hammond', zipcode: '46320' },
    { lines: ['Hammond, 46320'], extra: null },
  ],
  [
    { street: '900 Dock Street', country: 'USA', address: 'At the back' },
    { lines: ['900 Dock Street', 'USA'], extra: 'At the back' },
  ],
  [{ address: 'At the back' }, null],
])('the address of %j', (vendor, address) => expect(addressOf(vendor)).toEqual(address));

test.each([
  [{ email: 'orders@example.com', city: 'Hammond' }, 'orders@example.com'],
  [{ city: 'Hammond', phone: '1' }, 'Hammond'],
  [{ phone: '1' }, ''],
  [{}, 'No contact info'],
])('a list says of %j: %s', (vendor, line) => expect(contactLine(vendor)).toBe(line));
