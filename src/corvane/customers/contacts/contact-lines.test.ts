/*
 * Checks which texts a contact's list row shows, from a full contact down to one with nothing
 * known.
 */
import { contactLines } from './contact-lines';

// A name of "-" counts as no name. The phone then becomes the title and still stays among the
// details, but is listed once if the company name equals it.
test.each([
  [
    { name: 'Ada', lastname: 'Byrne', company: { id: 3, name: 'Lumen Diner' }, phone: '312' },
    { title: 'Ada Byrne', isNamed: true, below: ['Lumen Diner', '312'] },
  ],
  [
    { name: 'Ada', email: 'ada@example.com' },
    { title: 'Ada', isNamed: true, below: ['ada@example.com'] },
  ],
  [
    { name: '-', phone: '312' },
    { title: '312', isNamed: false, below: ['312'] },
  ],
  [
    { name: '-', company_name: '312', phone: '312' },
    { title: '312', isNamed: false, below: ['312'] },
  ],
  [{ name: '-' }, { title: 'Unknown contact', isNamed: false, below: [] }],
])('a list says of %j', (contact, { below, ...lines }) => {
  const { details, ...said } = contactLines({ id: 1, ...contact });
  expect(said).toEqual(lines);
  expect(details.map(({ line }) => line)).toEqual(below);
});
