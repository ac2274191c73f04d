/*
 * Checks what is sent when a job is saved and who may change one. The items come from
 * `normalizeEvent`, so the first test covers the whole way from the server's fields to an item and
 * back.
 */
import { normalizeEvent } from './calendar-items';
import { jobBody, mayEdit } from './job';

test('a job is sent as a whole, in the colour of its category', () => {
  const job = {
    title: 'Deliver',
    category: 'delivery',
    date: '2026-01-03',
    start_time: '09:00:00',
    description: 'Call first.',
    module: 'orders',
    data_id: 12,
    assignee_person_id: 5,
  };
  expect(jobBody(normalizeEvent({ id: 1, ...job, status: 'completed' }))).toEqual({
    ...job,
    color: '#10B981',
    status: 'completed',
  });
  // The trip through JSON drops undefined fields but keeps null ones. So the missing category
  // disappears, while the empty start time stays.
  const sent = JSON.parse(JSON.stringify(jobBody(normalizeEvent({ id: 1 }))));
  expect(sent).toMatchObject({ title: '', description: '', start_time: null, color: '#6B7280' });
  expect(sent).not.toHaveProperty('category');
});

// Roles and person ids may be numbers or strings. Role 21 shows that a role must match as a whole,
// not by its digits.
test.each([
  [{ rol_id: 1 }, true],
  [{ role_id: '2' }, true],
  [{ rol_id: 21 }, false],
  [{ rol_id: 7, person: { id: '5' } }, true],
  [{ rol_id: 7, person: { id: 6 } }, false],
  [null, false],
])('whether %j may change the job of person 5: %s', (user, may) => {
  expect(mayEdit(user, normalizeEvent({ id: 1, created_by_person_id: 5 }))).toBe(may);
});
