/*
 * Answers the settings pages: the profile of a location, the signed-in person's own profile,
 * password and notification choices, and the state of the integrations. The personal routes take
 * the person from the account and not from the request, so they read and change only that person's
 * data. Notification choices start from the defaults in a table here and are then kept in the
 * world for each person. A profile is put together from the staff record and the staff file, and
 * changes to it go through `storePerson`.
 */
import type {
  BusinessProfile,
  MyProfile,
  NotificationPreferenceGroup,
  PasswordChange,
  PreferencesBody,
  ProfileChanges,
} from '@/corvane/people/settings/api';
import type { WorkstationRecord } from '@/corvane/production/workstations/workstation-record';

import { checkFields, found, refuse } from '../answers';
import { sentFields } from '../firm-records';
import type { Api, Ctx } from '../types';
import { storePerson } from './staff-files';

/** The profile of one of the firm's locations, without its name. */
type Business = BusinessProfile & Pick<WorkstationRecord, 'status'>;

/**
 * Each entry is a pair of workstation id and profile, the form that `Map` takes. The id must equal
 * that of the space, because the location's name is looked up there under the same number.
 * Optional fields can be left out, as the administrator is in the last entry.
 */
const BUSINESSES: [place: number, Business][] = [
  [
    4,
    {
      company_email: 'chicago@example.com',
      company_phone: '+1 312 555 0140',
      website: 'https://www.corvane.example/chicago/',
      administrator: { name: 'Dana', lastname: 'Whitfield' },
      address_one: '1901 W Carroll Ave',
      address_two: 'Suite 200',
      city: 'Chicago',
      state: 'IL',
      zip_code: '60612',
      timezone: 'America/Chicago',
    },
  ],
  [
    5,
    {
      company_email: 'factory@example.com',
      company_phone: '+1 708 555 0150',
      website: null,
      administrator: { name: 'Aisha' },
      address_one: '5400 W 47th St',
      city: 'Cicero',
      state: 'IL',
      zip_code: '60804',
      timezone: 'America/Chicago',
    },
  ],
  [
    6,
    {
      company_email: 'frames@example.com',
      company_phone: '+1 414 555 0160',
      address_one: '2100 S Kinnickinnic Ave',
      city: 'Milwaukee',
      state: 'WI',
      zip_code: '53207',
      timezone: 'America/Chicago',
    },
  ],
];

/**
 * The letters in `channels` are the defaults: “ep” turns on mail and push and leaves text messages
 * off. The ids must be unique across the modules, since a changed setting is found by its id
 * alone.
 */
type Kind = [id: number, name: string, description: string, channels: string];

/** The kinds of notifications for the staff, with default channels: e(mail), p(ush) and s(ms). */
const KINDS: [module: string, label: string, kinds: Kind[]][] = [
  [
    'orders',
    'Orders',
    [
      [901, 'Order can begin', 'The deposit of one of your orders has arrived.', 'ep'],
      [902, 'Order moved on', 'An order has reached another stage of production.', 'p'],
      [903, 'Comment on an order', 'A colleague has written about one of your orders.', 'ep'],
    ],
  ],
  [
    'money',
    'Estimates & Invoices',
    [
      [911, 'Estimate approved', 'A customer has accepted one of your estimates.', 'eps'],
      [912, 'Invoice paid', 'An invoice has been paid in full.', 'e'],
      [913, 'Invoice past due', 'A customer is late with a payment.', 'e'],
    ],
  ],
  [
    'tasks',
    'Tasks & Time',
    [
      [921, 'Task assigned', 'Somebody has given you a task.', 'p'],
      [922, 'Task due tomorrow', 'One of your tasks ends the next day.', 'p'],
      [923, 'Daily report missing', 'Yesterday’s production report has not been handed in.', 'ep'],
    ],
  ],
];

/**
 * Builds new objects on each call. The settings are later changed in place, so with shared objects
 * one person's choice would change the defaults of the others.
 */
const usualChoice = (): NotificationPreferenceGroup[] =>
  KINDS.map(([module, label, kinds]) => ({
    module,
    label,
    templates: kinds.map(([id, name, description, channels]) => ({
      id,
      name,
      description,
      is_enabled: true,
      send_email: channels.includes('e'),
      send_push: channels.includes('p'),
      send_sms: channels.includes('s'),
    })),
  }));

/**
 * These states are constants: the route sends them as they stand and contacts none of the
 * services.
 */
const INTEGRATIONS = {
  quickbooks: { status: 'connected', message: 'Corvane Inc.' },
  gmail: { status: 'connected' },
  twilio: { status: 'connected', message: '3 phone numbers' },
  mailgun: { status: 'error', message: 'The domain corvane.example is not verified yet.' },
  anthropic: { status: 'connected' },
  google_ai: { status: 'not_connected' },
};

/**
 * Each call makes new maps, but the profiles in `businesses` are the same objects as in the table
 * above. To change one, put a new object in the map, or the change would also show up after
 * another call.
 */
export const seed = () => ({
  businesses: new Map(BUSINESSES),
  /** Each person's notification settings, by person id. They are created on first access. */
  preferences: new Map<number, NotificationPreferenceGroup[]>(),
});

/**
 * Returns the stored objects and not a copy, so that the route that saves the choices can edit
 * them directly.
 */
function preferencesOf(c: Ctx): NotificationPreferenceGroup[] {
  const { preferences } = c.get('world').firmSettings;
  const { personId } = c.get('account');
  const own = preferences.get(personId) ?? usualChoice();
  // The defaults must be stored before they are returned. Otherwise the first change of a person
  // would be made on objects that the next request doesn't see.
  preferences.set(personId, own);
  return own;
}

const ownPerson = (c: Ctx) =>
  found(c.get('world').staff.find(({ id }) => id === c.get('account').personId));

function myProfile(c: Ctx): MyProfile {
  // The address is taken out of the person because the app expects it beside the person and not
  // within.
  const { email, ...person } = ownPerson(c);
  // The hourly pay is left out, so people don't receive it with their own profile. Somebody
  // without a staff file gets the staff record alone; where both have a field, the file's value
  // wins.
  const { hourly_pay: _, ...file } = c.get('world').staffFiles.get(person.id) ?? {};
  return { email, person: { ...person, ...file } as MyProfile['person'] };
}

export function paths(api: Api) {
  api.get('/admin/settings/business-profile', (c) => {
    // A missing or non-numeric id becomes NaN, for which the map has no profile.
    const place = Number(c.req.query('workstation_id'));
    const { spaces, firmSettings } = c.get('world');
    const business = found(firmSettings.businesses.get(place));
    // The name is read from the spaces at each request, so that it isn't kept in two places.
    const company_name = spaces.find(({ id }) => id === place)?.company_name;
    return c.json({ data: { business_profile: { company_name, ...business } } });
  });

  api.get('/admin/settings/my-profile', (c) => c.json({ data: { my_profile: myProfile(c) } }));
  api.put('/admin/settings/my-profile', (c) => {
    // The present values come first and the sent ones replace them, so a form with only a new last
    // name keeps the first name and the address.
    const { name, lastname, email } = ownPerson(c);
    storePerson(c, ownPerson(c), { name, lastname, email, ...sentFields<ProfileChanges>(c) });
    // The profile is read again after storing, so the answer contains the new values.
    return c.json({ data: { my_profile: myProfile(c) } });
  });
  api.put('/admin/settings/my-profile/password', (c) => {
    const { current_password, new_password, new_password_confirmation } =
      sentFields<PasswordChange>(c);
    // A wrong password isn't answered with a 401: the app would treat the session as expired.
    if (current_password !== c.get('account').password) {
      refuse(422, 'The current password is incorrect.');
    }
    // Only one message is given, and the length comes first: a new password of six characters that
    // also differs from its repetition is reported as too short. Eight characters are enough.
    checkFields({
      new_password:
        (new_password.length < 8 && 'The new password must be at least 8 characters.') ||
        (new_password !== new_password_confirmation && 'The passwords do not match.'),
    });
    // Reached only when the checks above have passed, so a refused request keeps the old password.
    c.get('account').password = new_password;
    return c.json({ success: true });
  });

  api.get('/admin/settings/notifications', (c) => c.json({ data: { modules: preferencesOf(c) } }));
  api.put('/admin/settings/notifications', (c) => {
    // The settings of all modules are put in one list, because the request names them by id
    // without the module. The list is new, but its items are the stored ones.
    const templates = preferencesOf(c).flatMap((group) => group.templates ?? []);
    // The id is separated from the rest so that it isn't written into the setting. A channel that
    // the request leaves out keeps its value.
    for (const { email_template_id, ...choice } of sentFields<PreferencesBody>(c).preferences) {
      Object.assign(found(templates.find(({ id }) => id === email_template_id)), choice);
    }
    return c.json({ success: true });
  });

  api.get('/admin/validate-integrations', (c) => c.json({ data: { integrations: INTEGRATIONS } }));
}
