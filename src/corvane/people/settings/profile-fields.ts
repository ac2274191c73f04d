/*
 * Defines which profile fields exist and how they are grouped, and handles their values as a flat
 * map from field name to text. `storedTexts` takes its keys from `PROFILE_CARDS`, so a field added
 * to a card is also read from the profile. `stillUnsaved` compares two such maps once a save is
 * done.
 */
import { textOf } from '@/core/api/answers';
import type { TextKind } from '@/corvane/kit/ui/forms/text-kinds';

import type { MyProfile, ProfileChanges, ProfileField } from './api';

type Field = {
  /**
   * Also the key under which the value is read: `email` from the profile itself, any other name
   * from its `person`.
   */
  name: ProfileField;
  label: string;
  required?: boolean;
  kind?: TextKind;
  placeholder?: string;
  multiline?: boolean;
};

/** The cards of the user's own profile, with their fields. */
export const PROFILE_CARDS: { title: string; fields: Field[] }[] = [
  {
    title: 'Personal Info',
    fields: [
      { name: 'name', label: 'First Name', required: true, kind: 'name' },
      { name: 'lastname', label: 'Last Name', kind: 'name' },
      { name: 'email', label: 'Email', required: true, kind: 'email' },
      { name: 'phone', label: 'Phone', kind: 'phone', placeholder: '+1…' },
      { name: 'username', label: 'Username', kind: 'code', placeholder: '@handle' },
    ],
  },
  {
    title: 'About',
    fields: [{ name: 'description', label: 'Bio / Description', multiline: true }],
  },
  {
    title: 'Social Links',
    fields: [
      { name: 'facebook_link', label: 'Facebook', kind: 'link' },
      { name: 'instagram_link', label: 'Instagram', kind: 'link' },
      { name: 'tiktok_link', label: 'TikTok', kind: 'link' },
      { name: 'pinterest_link', label: 'Pinterest', kind: 'link' },
    ],
  },
];

/** The stored value of each profile field, as text. */
export const storedTexts = ({ email, person }: MyProfile): ProfileChanges =>
  Object.fromEntries(
    PROFILE_CARDS.flatMap(({ fields }) => fields).map(({ name }) => [
      name,
      textOf(name === 'email' ? email : person?.[name]),
    ]),
  );

/** The changes that remain unsaved after `sent` was saved: those typed during the save. */
export function stillUnsaved(changes: ProfileChanges, sent: ProfileChanges): ProfileChanges {
  // If `Ann` was sent as the name and the field now holds `Anna`, the name stays unsaved; if it
  // still holds `Ann`, it is dropped. A field that wasn't sent stays too, even if it was emptied,
  // since an empty text differs from undefined.
  const left = Object.entries(changes).filter(
    ([name, typed]) => sent[name as ProfileField] !== typed,
  );
  return Object.fromEntries(left);
}
