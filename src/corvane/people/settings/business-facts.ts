/*
 * Turns a business profile into titled sections of label and value pairs, ready to be drawn as
 * cards. Related parts, such as the lines of the street address, are joined into one value, and
 * the website is shortened.
 */
import { textOf } from '@/core/api/answers';
import { joined } from '@/corvane/kit/format/words';

import type { BusinessProfile } from './api';

/**
 * A value taken straight from the profile, such as the time zone, can be null or undefined, so
 * whoever shows the facts must supply the text for a missing one.
 */
type Facts = { title: string; facts: [label: string, value: string | null | undefined][] };

/** The sections and facts of the business profile. Missing values are empty strings. */
export function businessFacts(profile: BusinessProfile): Facts[] {
  const { administrator, address_one, address_two, city, state, zip_code } = profile;
  // The views use the titles as React keys, and the labels as keys within a card, so keep both
  // unique. Parts that are missing leave no separator behind: without a city, "IL" and "60612"
  // give "IL, 60612".
  return [
    {
      title: 'General Information',
      facts: [
        ['Business Name', profile.company_name],
        ['Business Email', profile.company_email],
        ['Business Phone', profile.company_phone],
        ['Website', bareAddress(textOf(profile.website))],
        ['State Partner', joined([administrator?.name, administrator?.lastname], ' ')],
      ],
    },
    {
      title: 'Physical Address',
      facts: [
        ['Street', joined([address_one, address_two], ' · ')],
        ['City / State / Zip', joined([city, state, zip_code])],
        ['Time Zone', profile.timezone],
      ],
    },
  ];
}

/** Shortens a URL for display: "https://www.example.com/shop/" becomes "example.com/shop". */
const bareAddress = (website: string): string =>
  website
    .replace(/^https?:\/\//i, '')
    .replace(/^www\./i, '')
    .replace(/\/$/, '');
