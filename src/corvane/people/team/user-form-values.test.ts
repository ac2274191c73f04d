/*
 * Checks the rules between a stored staff member and the form: which values it starts with, what
 * blocks a save and what is sent.
 */
import type { TeamMember } from './member';
import { EMPTY_USER_FORM, missingIn, payloadOf, valuesOf } from './user-form-values';

test('the form begins with all that the profile shows, wherever it stands', () => {
  // The blank phone on the member gives way to '312' on the person. The status is found under
  // `user` and the role id under `person.role`, so each lookup has to go past the top level.
  const member: TeamMember = {
    id: 7,
    name: 'Owen',
    phone: ' ',
    user: { email: 'owen@example.com', status: 2 },
    person: { phone: '312', hourly_pay: 24, role: { id: 9 }, instagram_link: 'instagram.com/owen' },
  };
  expect(valuesOf(member)).toEqual({
    ...EMPTY_USER_FORM,
    name: 'Owen',
    email: 'owen@example.com',
    phone: '312',
    hourly_pay: '24',
    rol_id: '9',
    status: '2',
    instagram_link: 'instagram.com/owen',
  });
});

// In the first case 4 isn't listed, so it goes in front. In the second it is listed already, so
// the order stays and 5 counts as the main one.
test.each<[string, Partial<TeamMember>, number[]]>([
  ['their own place is first', { workstation_id: 4, assigned_workstations: [{ id: 5 }] }, [4, 5]],
  [
    'a place that is listed stays where it is',
    { workstation: { id: 4 }, assigned_workstations: [{ id: 5 }, { id: 4 }] },
    [5, 4],
  ],
  ['nowhere', {}, []],
])('where a member works: %s', (_, member, places) => {
  expect(valuesOf({ id: 1, ...member }).workstations).toEqual(places);
});

const complete = {
  ...EMPTY_USER_FORM,
  name: 'Noor',
  email: 'noor@example.com',
  password: 'secret',
};

// Each row overrides a form that passes, so the message comes from the changed values alone. The
// second row empties two fields to show that the name is checked first.
test.each([
  ['nothing', {}, null],
  ['a name, before all else', { name: ' ', email: '' }, 'Please enter a name.'],
  ['a password', { password: ' ' }, 'Please complete all required fields.'],
  [
    'a rate that can be read',
    { hourly_pay: '18 an hour' },
    'Please enter the hourly pay as 18.50.',
  ],
])('a new member lacks %s', (_, values, words) => {
  expect(missingIn({ ...complete, ...values }, true)).toBe(words);
});

// An empty password or role is left out of the payload, while empty pay becomes 0.
test('what was left empty is not sent, but for the pay', () => {
  const payload = payloadOf({ ...complete, password: '', workstations: [5, 4] });
  expect(payload).toMatchObject({ hourly_pay: 0, workstation_id: 5 });
  expect(payload).not.toHaveProperty('password');
  expect(payload).not.toHaveProperty('rol_id');
});
