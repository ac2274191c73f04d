/*
 * Checks that `adminsIn` and `adminIn` find staff in each of the server's answer shapes, whether
 * or not the content is wrapped in `data`.
 */
import { adminIn, adminsIn } from './api';

const owen = { id: 105, name: 'Owen' };

test.each([
  [{ data: { admins: [owen] } }],
  [{ admins: [owen] }],
  [{ data: { admins: { data: [owen] } } }],
  [{ data: { data: [owen] } }],
])('the staff in %j', (body) => expect(adminsIn(body)).toEqual([owen]));

test('a member comes with where they may work, and without an id there is none', () => {
  const places = [{ id: 4 }];
  const own = { ...owen, assigned_workstations: [{ id: 5 }] };
  expect(adminIn({ data: { person: owen, assigned_workstations: places } })).toEqual({
    ...owen,
    assigned_workstations: places,
  });
  // The member's own list comes first: workstation 5 stays, and the 4 beside it is ignored.
  expect(adminIn({ data: { admin: own, assigned_workstations: places } })).toEqual(own);
  expect(adminIn({ data: { person: { name: 'Owen' } } })).toBeNull();
});
