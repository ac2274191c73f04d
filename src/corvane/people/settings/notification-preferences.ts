import type { NotificationPreferenceGroup, PreferencesBody } from './api';

const CHOICES = ['is_enabled', 'send_email', 'send_push', 'send_sms'] as const;
export type Choice = (typeof CHOICES)[number];

/**
 * All notification switches, keyed by id and field, such as `12 send_sms`. With a key for each
 * switch, saving one doesn't undo another.
 */
type Choices = Record<string, boolean>;

export const choiceName = (id: number, choice: Choice): string => `${id} ${choice}`;

export const choicesIn = (groups: NotificationPreferenceGroup[]): Choices =>
  Object.fromEntries(
    groups
      .flatMap(({ templates }) => templates ?? [])
      .flatMap((one) => CHOICES.map((choice) => [choiceName(one.id, choice), one[choice]])),
  );

/** The request body for saving the notification settings. It always contains all of them. */
export function preferencesBody(choices: Choices): PreferencesBody {
  const ids = new Set(Object.keys(choices).map((name) => parseInt(name, 10)));
  const chosen = (id: number, choice: Choice) => choices[choiceName(id, choice)] ?? false;
  return {
    preferences: [...ids].map((id) => ({
      email_template_id: id,
      is_enabled: chosen(id, 'is_enabled'),
      send_email: chosen(id, 'send_email'),
      send_push: chosen(id, 'send_push'),
      send_sms: chosen(id, 'send_sms'),
    })),
  };
}
