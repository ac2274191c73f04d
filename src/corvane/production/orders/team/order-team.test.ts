/*
 * Checks the way from a response body to the teammates that lists show, including an empty body.
 */
import { selectTeam, teammates } from './order-team';

test('a team lists everyone once, those who lead the order first', () => {
  const aisha = { person_id: 203, name: 'Aisha Coleman', role: 'Project manager' };
  // Without a `person_id` the key is made of name and role, so a guest listed twice still gives
  // one row.
  const guest = { email: ' fitter@example.com ', role_label: ' ' };
  const body = {
    data: {
      project_manager: aisha,
      members: [
        { person_id: 105, name: 'Owen Pratt' },
        { ...aisha, person_id: '203' },
        guest,
        guest,
      ],
    },
  };
  expect(teammates(selectTeam(body)).map(({ name, role, tag }) => [name, role, tag])).toEqual([
    ['Aisha Coleman', 'Project manager', 'PM'],
    ['Owen Pratt', 'Team member', undefined],
    ['fitter@example.com', 'Team member', undefined],
  ]);
  expect(teammates(selectTeam(undefined))).toEqual([]);
});
