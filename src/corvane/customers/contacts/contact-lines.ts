import type { IconName } from '@/corvane/kit/icons/icon';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactName, givenName } from '@/corvane/records/contacts/contact-name';

/** The texts of a contact's list row. */
type ContactLines = {
  title: string;
  /** False for a contact without a name, who is shown by phone number. */
  isNamed: boolean;
  details: { icon: IconName; line: string }[];
};

export function contactLines(contact: Contact): ContactLines {
  const { phone, email } = contact;
  const isNamed = !!givenName(contact);
  const number = phone || 'Unknown contact';
  const company = contact.company_name || contact.company?.name;
  const second = company || email;
  return {
    title: isNamed ? contactName(contact, number) : number,
    isNamed,
    details: [
      { icon: company ? 'business-outline' : 'mail-outline', line: second ?? '' } as const,
      { icon: 'call-outline', line: phone && phone !== second ? phone : '' } as const,
    ].filter(({ line }) => line),
  };
}
