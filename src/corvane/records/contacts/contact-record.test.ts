/*
 * Pins the complete update body that a sparse contact gives, and the response shapes that hold a
 * contact.
 */
import { contactBody, selectContact } from './contact-record';

test('a contact is written as a whole, with what is missing and what is nothing kept apart', () => {
  // Status 0 must survive, so only null and undefined may become 1. The blank phone trims to ""
  // and then becomes null.
  const contact = { id: 9, name: 'Ada ', phone: ' ', status: 0, company: { id: 3 } };
  expect(contactBody({ ...contact, project_manager_person_id: 104 })).toEqual({
    name: 'Ada',
    lastname: null,
    email: null,
    phone: null,
    category: 'Lead',
    source: null,
    status: 0,
    project_manager_person_id: 104,
    workstation_id: null,
    corvane_link: null,
  });
});

test.each([
  [{ data: { id: 9 } }, { id: 9 }],
  [{ id: 9 }, { id: 9 }],
  [{ data: null }, null],
  [{ data: { name: 'Ada' } }, null],
  ['', null],
])('the contact in %j', (body, contact) => {
  expect(selectContact(body)).toEqual(contact);
});
