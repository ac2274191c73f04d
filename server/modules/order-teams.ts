/*
 * Shows and changes the people who work on an order. Members are kept in the order's chat group
 * and the project manager in the order's admin_person_id, so changes to one have to be carried
 * over to the other. As long as there is no group, the team consists of the leaders from
 * leadersOf. Adding or removing a member creates the group with those leaders in it.
 */
import type { OrderTeam, OrderTeamPerson } from '@/corvane/production/orders/team/order-team';

import { checkFields, found, rowById } from '../answers';
import type { FirmOrder } from '../books/firm-orders';
import type { Api, Ctx, World } from '../types';
import { addGroup, peopleIn, takeOut } from './chat/groups';
import { personOf, type Group } from './chat/rooms';
import { imageAddress } from './images';

/** Id of Dana, who belongs to the team of every order. */
const PARTNER = 104;

const groupOf = ({ chat }: World, { id }: FirmOrder) =>
  chat.groups.find(({ order }) => order === id);

/** The chat group of an order's team, which is created when the team is first changed. */
function groupFor(c: Ctx, order: FirmOrder): Group {
  const world = c.get('world');
  const { name } = found(world.companies.find(({ id }) => id === order.company_id));
  // An existing group is returned as it is. A new one starts with the leaders and the signed-in
  // user, each once: if manager 7 makes the change, the members are 104 and 7.
  return (
    groupOf(world, order) ??
    addGroup(world, {
      order: order.id,
      name: `Order #${order.id} ${name}`,
      members: [...new Set([...leadersOf(order), c.get('account').personId])],
      admins: [PARTNER],
    })
  );
}

/**
 * An order without a manager is led by the partner alone.
 */
const leadersOf = ({ admin_person_id: manager }: FirmOrder) =>
  manager === null ? [PARTNER] : [PARTNER, manager];

/**
 * The role can be a record with a name or plain text, and both end up as text. A person who can't
 * be found fails the whole request instead of leaving a gap in the team.
 */
function personRecord(c: Ctx, id: number, label?: string): OrderTeamPerson {
  const { name, lastname, email, role, image_path } = found(personOf(c.get('world'), id));
  return {
    person_id: id,
    name: `${name} ${lastname}`,
    email,
    role_label: label,
    role: typeof role === 'object' ? role?.name : role,
    photo: imageAddress(c, image_path ?? null),
  };
}

export function paths(api: Api) {
  const askedOrder = (c: Ctx) => rowById(c, c.get('world').firmOrders.orders);

  api.get('/admin/order/:id/team', (c) => {
    const order = askedOrder(c);
    const group = groupOf(c.get('world'), order);
    // Decides only whether the partner is shown. Without a group the partner appears as a leader
    // while the member list stays empty; with one, the partner appears only as long as they are a
    // member.
    const people = group?.members ?? leadersOf(order);
    const { admin_person_id: manager } = order;
    const team: OrderTeam = {
      group_id: group?.id ?? null,
      group_name: group?.name ?? null,
      state_managing_partner: people.includes(PARTNER)
        ? personRecord(c, PARTNER, 'State managing partner')
        : null,
      project_manager: manager === null ? null : personRecord(c, manager),
      members: (group?.members ?? []).map((id) => personRecord(c, id)),
    };
    return c.json({ data: team });
  });

  api.post('/admin/order/:id/team', (c) => {
    const order = askedOrder(c);
    const invited = peopleIn(c.get('world'), c.get('body').member_ids);
    checkFields({ member_ids: !invited.length && 'Choose at least one member.' });
    // Comes after the check because it may create the group, which a request without valid members
    // shouldn't cause.
    const group = groupFor(c, order);
    group.members = [...new Set([...group.members, ...invited])];
    return c.json({ success: true });
  });

  api.put('/admin/order/:id/project-manager', (c) => {
    const world = c.get('world');
    const order = askedOrder(c);
    const { id } = found(world.staff.find((person) => person.id === c.get('body').person_id));
    order.admin_person_id = id;
    // Uses groupOf, so choosing a manager creates no group. If one is created later, leadersOf
    // brings the manager into it. A previous manager remains a member.
    const group = groupOf(world, order);
    if (group && !group.members.includes(id)) group.members.push(id);
    return c.json({ success: true });
  });

  api.delete('/admin/order/:id/team/:person', (c) => {
    const order = askedOrder(c);
    // May create the group first, so that a leader can be taken out even if the team was never
    // changed before.
    const group = groupFor(c, order);
    const person = found(group.members.find((id) => id === Number(c.req.param('person'))));
    takeOut(group, person);
    // Without this, the team would still show the removed person as its project manager.
    if (order.admin_person_id === person) order.admin_person_id = null;
    return c.json({ success: true });
  });

  api.get('/admin/get-admins-to-assign/:id', (c) => {
    // The order itself isn't used: the call only turns down ids that belong to no order.
    askedOrder(c);
    return c.json({
      data: c.get('world').staff.map(({ id, name, lastname, email, role, image_path }) => {
        // The same fields are sent twice, at the top level and under person. The image path is
        // only in the nested copy.
        const person = { id, name, lastname, email, role: role?.name, role_id: role?.id };
        return { ...person, person_id: id, person: { ...person, image_path } };
      }),
    });
  });
}
