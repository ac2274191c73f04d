import { fullName } from '@/corvane/kit/format/names';
import type { IconName } from '@/corvane/kit/icons/icon';
import type { Contact } from '@/corvane/records/contacts/contact';

/** What a list says about a contact. */
type ContactLines = {
  title: string;
  /** A name of their own. Without one they go by their phone. */
  isNamed: boolean;
  details: { icon: IconName; line: string }[];
};

export function contactLines(contact: Contact): ContactLines {
  const { name, lastname, phone, email } = contact;
  // The server writes "-" for whoever has given no name.
  const isNamed = !!name && name !== '-';
  const number = phone || 'Unknown contact';
  const company = contact.company_name || contact.company?.name;
  const second = company || email;
  return {
    title: isNamed ? fullName(name, lastname, number) : number,
    isNamed,
    details: [
      { icon: company ? 'business-outline' : 'mail-outline', line: second ?? '' } as const,
      { icon: 'call-outline', line: phone && phone !== second ? phone : '' } as const,
    ].filter(({ line }) => line),
  };
}
