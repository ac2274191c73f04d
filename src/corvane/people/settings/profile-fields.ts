import type { TextInputProps } from 'react-native';

import { textOf } from '@/core/api/answers';

import type { MyProfile, ProfileChanges, ProfileField } from './api';

type Field = Pick<
  TextInputProps,
  'keyboardType' | 'autoCapitalize' | 'placeholder' | 'multiline'
> & {
  name: ProfileField;
  label: string;
  required?: boolean;
};

const link = (name: ProfileField, label: string): Field => ({
  name,
  label,
  autoCapitalize: 'none',
});

/** The cards of the own profile, and what stands in them. */
export const PROFILE_CARDS: { title: string; fields: Field[] }[] = [
  {
    title: 'Personal Info',
    fields: [
      { name: 'name', label: 'First Name', required: true },
      { name: 'lastname', label: 'Last Name' },
      {
        name: 'email',
        label: 'Email',
        required: true,
        keyboardType: 'email-address',
        autoCapitalize: 'none',
      },
      { name: 'phone', label: 'Phone', keyboardType: 'phone-pad', placeholder: '+1…' },
      { name: 'username', label: 'Username', autoCapitalize: 'none', placeholder: '@handle' },
    ],
  },
  {
    title: 'About',
    fields: [{ name: 'description', label: 'Bio / Description', multiline: true }],
  },
  {
    title: 'Social Links',
    fields: [
      link('facebook_link', 'Facebook'),
      link('instagram_link', 'Instagram'),
      link('tiktok_link', 'TikTok'),
      link('pinterest_link', 'Pinterest'),
    ],
  },
];

/** What a field shows: what was typed, else what is stored. */
export function shownText(profile: MyProfile, changes: ProfileChanges, name: ProfileField): string {
  const stored = name === 'email' ? profile.email : profile.person?.[name];
  return changes[name] ?? textOf(stored);
}

/** What is left to save once `sent` is stored: what was typed since. */
export function stillUnsaved(changes: ProfileChanges, sent: ProfileChanges): ProfileChanges {
  const left = Object.entries(changes).filter(
    ([name, typed]) => sent[name as ProfileField] !== typed,
  );
  return Object.fromEntries(left);
}
