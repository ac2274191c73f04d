/*
 * Answers two requests for the people who work in a given space. `seed` hands over the firm's own
 * staff array rather than a copy, so changes to a person made elsewhere show up here at once.
 */
import type { Books } from '../books';
import type { Api } from '../types';

export const seed = ({ firm }: Books) => firm.staff;

export function paths(api: Api) {
  api.get('/admin/admins/active-to-tasks/:space', (c) => {
    const space = Number(c.req.param('space'));
    const { staff, spaces } = c.get('world');
    const workstation_name = spaces.find(({ id }) => id === space)?.company_name;
    const people = staff.filter((person) => person.spaces.includes(space));
    // Takes out `spaces`, so the answer names just the requested space.
    return c.json({
      data: people.map(({ spaces: _, ...person }) => ({ ...person, workstation_name })),
    });
  });

  api.get('/admin/admins/by-workstation', (c) => {
    const space = Number(c.req.query('workstation_id'));
    // Without the query parameter `space` is NaN, which matches nobody, and the list is empty.
    const people = c.get('world').staff.filter(({ spaces }) => spaces.includes(space));
    return c.json({
      data: people.map(({ id, name, lastname, role, image_path }) => ({
        person_id: id,
        name: `${name} ${lastname}`,
        role_id: role?.id,
        role_name: role?.name,
        image_path,
      })),
    });
  });
}
