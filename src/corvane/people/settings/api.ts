import { fieldsOf, isRecord, recordsOf, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import type { PersonPictures } from '@/core/ui/image-url';
import { failureWords } from '@/corvane/kit/data/failure-words';

import { unwrap } from './unwrap';

/** The business profile of the active workstation. */
export type BusinessProfile = {
  company_name?: string | null;
  company_email?: string | null;
  company_phone?: string | null;
  website?: string | null;
  administrator?: { name?: string | null; lastname?: string | null } | null;
  address_one?: string | null;
  address_two?: string | null;
  city?: string | null;
  state?: string | null;
  zip_code?: string | null;
  timezone?: string | null;
};

type PersonField =
  | 'name'
  | 'lastname'
  | 'phone'
  | 'username'
  | 'description'
  | 'facebook_link'
  | 'instagram_link'
  | 'tiktok_link'
  | 'pinterest_link';

export type MyProfile = {
  /** The login e-mail. */
  email?: string | null;
  person?: (PersonPictures & Partial<Record<PersonField, string | null>>) | null;
};

export type ProfileField = PersonField | 'email';

/** The changed profile fields, as the user typed them. */
export type ProfileChanges = Partial<Record<ProfileField, string>>;

export type PasswordChange = {
  current_password: string;
  new_password: string;
  new_password_confirmation: string;
};

/** A kind of notification, with the channels by which the user gets it. */
export type NotificationPreference = {
  id: number;
  name?: string | null;
  description?: string | null;
  /** Whether the notification is on at all. The channel settings are kept while it is off. */
  is_enabled: boolean;
  send_email: boolean;
  send_push: boolean;
  send_sms: boolean;
};

export type NotificationPreferenceGroup = {
  module: string;
  label?: string | null;
  templates?: NotificationPreference[] | null;
};

/**
 * The request body for saving the notification settings. It must include all kinds, because the
 * server replaces the whole set.
 */
export type PreferencesBody = {
  preferences: (Omit<NotificationPreference, 'id' | 'name' | 'description'> & {
    email_template_id: number;
  })[];
  workstation_id?: number | null;
};

/** An external service and its connection status on the server. */
export type IntegrationStatus = { key: string; status: string; message: string | null };

const BASE = 'admin/settings';

const recordOf = <Found extends object>(value: unknown) =>
  isRecord(value) ? (value as Found) : null;

export async function fetchBusinessProfile(): Promise<BusinessProfile | null> {
  const { data: body } = await api.get(`${BASE}/business-profile`);
  return recordOf(unwrap(body, 'business_profile'));
}

export const MY_PROFILE = `${BASE}/my-profile`;

export const myProfileIn = (body: unknown): MyProfile | null =>
  recordOf(unwrap(body, 'my_profile'));

export async function fetchMyProfile(): Promise<MyProfile | null> {
  return myProfileIn((await api.get(MY_PROFILE)).data);
}

export async function updateMyProfile(changes: ProfileChanges): Promise<MyProfile | null> {
  return myProfileIn((await api.put(MY_PROFILE, changes)).data);
}

/** Changes the user's password. Never rejects: a failure resolves to its error message. */
export async function updateMyPassword(
  change: PasswordChange,
): Promise<{ ok: true } | { ok: false; error: string }> {
  try {
    await api.put(`${MY_PROFILE}/password`, change);
    return { ok: true };
  } catch (failure) {
    return { ok: false, error: failureWords(failure, 'Password change failed') };
  }
}

export async function fetchNotificationPreferences(): Promise<NotificationPreferenceGroup[]> {
  const { data: body } = await api.get(`${BASE}/notifications`);
  const groups = recordsOf<NotificationPreferenceGroup>(unwrap(body, 'modules'));
  return groups.map((group) => ({ ...group, templates: recordsOf(group.templates) }));
}

export async function updateNotificationPreferences(body: PreferencesBody): Promise<boolean> {
  const { status } = await api.put(`${BASE}/notifications`, body);
  return status >= 200 && status < 300;
}

/** Fetches the status of the external services, in the server's order. */
export async function fetchIntegrations(): Promise<IntegrationStatus[]> {
  const { data: body } = await api.get('admin/validate-integrations');
  return Object.entries(fieldsOf(unwrap(body, 'integrations'))).map(([key, found]) => {
    const { status, message } = fieldsOf(found);
    return { key, status: textOf(status) || 'unknown', message: textOf(message) || null };
  });
}
