/*
 * Checks how members are named, who can be added to a group and how members are ordered.
 */
import { adminsFirst, candidatesFor, memberName, userName, type GroupMember } from './group';

// The rows walk down the fallbacks: trimmed full name, joined name parts, email, and last the id
// 203.
test.each<[Partial<GroupMember>, string]>([
  [{ full_name: ' Aisha Coleman ', name: 'Aisha' }, 'Aisha Coleman'],
  [{ full_name: ' ', name: 'Aisha', lastname: 'Coleman' }, 'Aisha Coleman'],
  [{ name: '', email: 'aisha@example.com' }, 'aisha@example.com'],
  [{}, '#203'],
])('%j is called %s', (member, name) => {
  expect(memberName({ person_id: 203, ...member })).toBe(name);
});

test('only people who are not in the group yet can be added', () => {
  const users = [
    { person_id: '104', name: 'Dana' },
    { id: 105 },
    { person_id: 299, name: 'Assistant', is_ai: true },
    { id: 7, person_id: 201, name: 'Miriam', lastname: null },
  ];
  // The string '104' matches the member 104, and the AI user is dropped. The last user is known by
  // 201, not 7.
  const candidates = candidatesFor(users, [{ person_id: 104 }]);
  expect(candidates.map(userName)).toEqual(['#105', 'Miriam']);
});

test('admins stand first, and everybody else keeps their order', () => {
  // Member 3 stands before 2, so sorting by id would fail the test.
  const members = [{ person_id: 3 }, { person_id: 1, is_admin: true }, { person_id: 2 }];
  expect(adminsFirst(members).map(({ person_id }) => person_id)).toEqual([1, 3, 2]);
});
