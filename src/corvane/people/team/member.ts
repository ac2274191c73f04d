import { textOf } from '@/core/api/answers';
import type { Workstation } from '@/core/spaces/workstation';
import { fullName as joinedName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { TeamMember as Colleague } from '@/corvane/records/tasks/task';

type Value = string | number | null;

/** The text fields of a staff member. */
type MemberTexts = {
  phone?: Value;
  /** Hourly pay in dollars. The server returns it only to users who may set it. */
  hourly_pay?: Value;
  shipping_street?: Value;
  shipping_city?: Value;
  shipping_state?: Value;
  shipping_postcode?: Value;
  facebook_link?: Value;
  instagram_link?: Value;
  tiktok_link?: Value;
  pinterest_link?: Value;
  /** Whether the person takes part in the programme "Corvane | Link": "active" or "inactive". */
  corvane_link?: Value;
};

/** A staff member, with all stored data. */
export type TeamMember = Omit<Colleague, 'user' | 'role'> &
  MemberTexts & {
    /** The member's login account. */
    user?: { email?: string | null; status?: Value } | null;
    role?: { id?: number; name?: string | null } | null;
    rol_id?: Value;
    /** The person's main workstation, the first of the assigned ones. */
    workstation?: Workstation | null;
    workstation_id?: number | null;
    assigned_workstations?: Workstation[] | null;
    /** The account's status: 1 for active, 2 for inactive. */
    status?: Value;
    active?: boolean | number | null;
    /** Some responses return the login record, with the person nested here. */
    person?: Partial<TeamMember> | null;
    created_at?: string | null;
  };

/** A member's field as text, falling back to the nested `person`. */
export function memberText(member: TeamMember, field: keyof TeamMember): string | null {
  return textOf(member[field]).trim() || textOf(member.person?.[field]).trim() || null;
}

export const fullName = ({ name, lastname }: TeamMember): string => joinedName(name, lastname, '');

export const memberEmail = (member: TeamMember): string | null =>
  textOf(member.email ?? member.user?.email).trim() || memberText(member, 'email');

/** The name to display for a member: their full name, else their e-mail or id. */
export const memberTitle = (member: TeamMember): string =>
  fullName(member) || memberEmail(member) || `User #${member.id}`;

export const roleName = ({ role, person }: TeamMember): string | null =>
  role?.name || person?.role?.name || null;

export const workstationName = ({ workstation }: TeamMember): string | null =>
  workstation?.company_name ?? null;

export function isActive({ active }: TeamMember): boolean {
  return typeof active === 'number' ? active === 1 : active !== false;
}

export const memberPicture = (member: TeamMember): string | undefined =>
  personAvatarUrl(member) ?? personAvatarUrl(member.person);
