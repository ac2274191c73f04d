import type { NotificationPreference, NotificationPreferenceGroup, PreferencesBody } from './api';

type Choice = Pick<NotificationPreference, 'is_enabled' | 'send_email' | 'send_push' | 'send_sms'>;

/** The groups with another choice for one kind of notice, wherever it stands. */
export const withChoice = (
  groups: NotificationPreferenceGroup[],
  id: number,
  choice: Partial<Choice>,
): NotificationPreferenceGroup[] =>
  groups.map((group) => ({
    ...group,
    templates: group.templates?.map((one) => (one.id === id ? { ...one, ...choice } : one)),
  }));

/** What is sent after each change: always the whole set. */
export const preferencesBody = (groups: NotificationPreferenceGroup[]): PreferencesBody => ({
  preferences: groups
    .flatMap(({ templates }) => templates ?? [])
    .map(({ id, is_enabled, send_email, send_push, send_sms }) => ({
      email_template_id: id,
      is_enabled,
      send_email,
      send_push,
      send_sms,
    })),
});
