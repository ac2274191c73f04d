import { textOf } from '@/core/api/answers';
import { plainAmount } from '@/core/format/typed-amount';
import { getWorkstationId } from '@/core/spaces/active-workstation';

import { memberEmail, memberText, type TeamMember } from './member';

const TEXTS = [
  'name',
  'lastname',
  'phone',
  'hourly_pay',
  'shipping_street',
  'shipping_city',
  'shipping_state',
  'shipping_postcode',
  'facebook_link',
  'instagram_link',
  'tiktok_link',
  'pinterest_link',
] as const;

/** The text fields of the staff member form. */
export type UserFormValues = Record<
  (typeof TEXTS)[number] | 'email' | 'password' | 'rol_id' | 'status' | 'corvane_link',
  string
>;

/** All fields of the staff member form. */
export type MemberFields = UserFormValues & {
  /** Ids of the workstations where the person may work. The first is their main one. */
  workstations: number[];
  /**
   * The id of their company phone number, or null for none. Undefined if unknown, which leaves it
   * unchanged.
   */
  numberId?: number | null;
};

export type TeamMemberPayload = Omit<UserFormValues, 'hourly_pay' | 'password' | 'rol_id'> & {
  hourly_pay: number;
  password?: string;
  rol_id?: string;
  /** The person's main workstation, or the active one if they have none. */
  workstation_id: number | null;
};

const withTexts = (textFor: (field: (typeof TEXTS)[number]) => string) =>
  Object.fromEntries(TEXTS.map((field) => [field, textFor(field)])) as Record<
    (typeof TEXTS)[number],
    string
  >;

export const EMPTY_USER_FORM: MemberFields = {
  ...withTexts(() => ''),
  email: '',
  password: '',
  rol_id: '',
  status: '1',
  corvane_link: 'active',
  workstations: [],
};

/**
 * The form's initial values. They must include all that the profile shows, or a save would erase
 * it.
 */
export function valuesOf(member: TeamMember): MemberFields {
  const { rol_id, role, status, user, person } = member;
  return {
    ...withTexts((field) => memberText(member, field) ?? ''),
    email: memberEmail(member) ?? '',
    password: '',
    rol_id: textOf(rol_id ?? role?.id ?? person?.rol_id ?? person?.role?.id),
    status: textOf(status ?? user?.status ?? person?.status) || '1',
    corvane_link: memberText(member, 'corvane_link') ?? 'active',
    workstations: workstationsOf(member),
  };
}

function workstationsOf({
  assigned_workstations,
  workstation,
  workstation_id,
}: TeamMember): number[] {
  const assigned = (assigned_workstations ?? []).map(({ id }) => Number(id));
  const first = Number(workstation?.id ?? workstation_id);
  return !first || assigned.includes(first) ? assigned : [first, ...assigned];
}

/** The error message for missing or invalid fields. Null if the form can be saved. */
export function missingIn(values: MemberFields, isNew: boolean): string | null {
  const { name, email, password, hourly_pay } = values;
  if (!name.trim()) return 'Please enter a name.';
  if (!email.trim() || (isNew && !password.trim())) return 'Please complete all required fields.';
  if (!Number.isFinite(Number(plainAmount(hourly_pay))))
    return 'Please enter the hourly pay as 18.50.';
  return null;
}

export function payloadOf(fields: MemberFields): TeamMemberPayload {
  const { password, rol_id, hourly_pay, workstations, numberId: _, ...texts } = fields;
  return {
    ...texts,
    hourly_pay: Number(plainAmount(hourly_pay)),
    ...(rol_id && { rol_id }),
    ...(password.trim() && { password }),
    workstation_id: workstations[0] ?? getWorkstationId(),
  };
}
