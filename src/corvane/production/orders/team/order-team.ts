import { recordIn, isRecord, recordsOf } from '@/core/api/answers';
import { imageUrl } from '@/core/ui/image-url';
import type { Id } from '@/corvane/kit/messaging/records';

export type OrderTeamPerson = {
  person_id?: Id | null;
  name?: string | null;
  email?: string | null;
  role_label?: string | null;
  role?: string | null;
  photo?: string | null;
};

export type OrderTeam = {
  /** The id of the order's group chat, once it has one. */
  group_id?: Id | null;
  group_name?: string | null;
  state_managing_partner?: OrderTeamPerson | null;
  project_manager?: OrderTeamPerson | null;
  members?: OrderTeamPerson[] | null;
};

/** A member of an order's team, with the texts that lists show. */
export type Teammate = {
  key: string;
  /** A teammate without an id can't be removed. */
  id: Id | null;
  name: string;
  role: string;
  picture?: string;
  tag?: 'SMP' | 'PM';
};

export const selectTeam = (body: unknown): OrderTeam => recordIn(body);

/** The team without duplicates: an order's leads can also be listed as members. */
export function teammates(team: OrderTeam): Teammate[] {
  const { state_managing_partner, project_manager, members } = team;
  const people = [
    teammate(state_managing_partner, 'SMP'),
    teammate(project_manager, 'PM'),
    ...recordsOf<OrderTeamPerson>(members).map((member) => teammate(member)),
  ].filter((person) => person !== null);
  return people.filter(({ key }, i) => people.findIndex((one) => one.key === key) === i);
}

function teammate(person?: OrderTeamPerson | null, tag?: Teammate['tag']): Teammate | null {
  if (!isRecord(person)) return null;
  const { person_id, photo } = person as OrderTeamPerson;
  const name = person.name?.trim() || person.email?.trim() || 'Unknown member';
  const role = person.role_label?.trim() || person.role?.trim() || 'Team member';
  const key = String(person_id ?? `${name}|${role}`);
  return { key, id: person_id ?? null, name, role, picture: imageUrl(photo), tag };
}
