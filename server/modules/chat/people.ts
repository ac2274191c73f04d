import type { ChatUser } from '@/corvane/kit/messaging/records';

import { latestIn } from './groups';
import type { Books } from '../../books';
import type { StaffMember } from '../../books/firm-people';
import type { Api } from '../../types';

/** A chat user, who appears in the chat lists of the given `spaces` (ids of workstations). */
export type ChatPerson = ChatUser & {
  person_id: number;
  name: string;
  lastname: string;
  spaces: number[];
};

const STORE = 4;
/** Ids of the customers who use the app's chat. */
const CUSTOMERS = [9, 3, 14];

/** Converts a staff member to a chat user. */
export const inChat = (member: StaffMember): ChatPerson => {
  const { id, name, lastname, email, role, image_path, spaces } = member;
  return {
    person_id: id,
    name: name!,
    lastname: lastname!,
    email,
    role: { name: role?.name },
    image_path,
    spaces,
  };
};

/** All chat users: the staff, some customers, and an AI assistant. */
export function makePeople({ firm }: Books): ChatPerson[] {
  const staff = firm.staff.map(inChat);
  const customers = firm.contacts
    .filter(({ id }) => CUSTOMERS.includes(id))
    .map(({ id, name, lastname, email }) => ({
      person_id: id,
      name: name!,
      lastname: lastname!,
      email,
      role: { name: 'Client' },
      spaces: [STORE],
    }));
  const assistant = {
    person_id: 299,
    name: 'Shop',
    lastname: 'Assistant',
    is_ai: true,
    role: { name: 'Assistant' },
    spaces: [],
  };
  return [...staff, ...customers, assistant];
}

export const isCustomer = ({ role }: ChatPerson) =>
  typeof role === 'object' && role?.name === 'Client';

export function peoplePaths(api: Api) {
  /** The people who can be added to a group. */
  api.get('/admin/chat/users', (c) => {
    const others = c
      .get('world')
      .chat.people.filter((one) => !isCustomer(one) && one.person_id !== c.get('account').personId);
    return c.json({ users: others.map(({ spaces, ...person }) => person) });
  });

  api.get('/admin/chat/workstation/:space/users', (c) => {
    const world = c.get('world');
    const me = c.get('account').personId;
    const space = Number(c.req.param('space'));
    const others = world.chat.people.filter(
      ({ person_id, spaces }) => person_id !== me && spaces.includes(space),
    );
    return c.json({
      data: others.map(({ spaces, ...person }) => ({
        ...person,
        ...latestIn(world, me, { between: [me, person.person_id] }),
      })),
    });
  });
}
