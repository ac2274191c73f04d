/*
 * Checks how staff, contacts and typed addresses turn into guests: who is found, which name shows,
 * and which key and id identify them.
 */
import type { ChatUser } from '@/corvane/kit/messaging/records';
import type { Contact } from '@/corvane/records/contacts/contact';

import { clientAttendee, externalAttendee, teamAttendees } from './attendee';

/**
 * The rows cover an id given as text, an empty name that gives way to the email, a person with
 * neither, and a row without `person_id`, which is left out.
 */
const users: ChatUser[] = [
  { person_id: 5, name: 'Owen', lastname: 'Pratt', email: 'owen@b.co', image_path: 'owen.png' },
  { person_id: '7', name: '', email: 'Lee@b.co' },
  { person_id: 8 },
  { id: 9, name: 'Nobody' },
];

test.each([
  ['', ['Owen', 'Lee@b.co', 'User #8']],
  [' OWEN O', ['Owen']],
  ['pratt', []],
  ['@B.', ['Owen', 'Lee@b.co']],
])('of the team, "%s" finds %j', (search, names) => {
  expect(teamAttendees(users, search).map(({ name }) => name)).toEqual(names);
});

test('guests keep what identifies them', () => {
  expect(teamAttendees(users, '').slice(0, 2)).toMatchObject([
    { key: 'team:5', personId: 5, imageUrl: 'owen.png' },
    { key: 'team:7', personId: 7, imageUrl: null },
  ]);
  const contact = { id: '7', name: ' ', lastname: '', email: 'lee@b.co', image: 'lee.png' };
  expect(clientAttendee(contact as unknown as Contact)).toEqual({
    key: 'client:7',
    kind: 'client',
    personId: 7,
    name: 'lee@b.co',
    email: 'lee@b.co',
    imageUrl: 'lee.png',
  });
  expect(clientAttendee({ id: 3 }).name).toBe('Contact #3');
});

test.each([
  [
    ' Lee@B.co ',
    { key: 'external:lee@b.co', kind: 'external', name: 'Lee@B.co', email: 'Lee@B.co' },
  ],
  ['lee@b', null],
  ['lee @b.co', null],
])('"%s" invites %j', (typed, guest) => {
  expect(externalAttendee(typed)).toEqual(guest);
});
