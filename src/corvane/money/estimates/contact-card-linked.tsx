import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import type { Contact } from '@/corvane/records/contacts/contact';
import { ContactCard } from '@/corvane/records/contacts/contact-card';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';

type Props = {
  contactId?: number | string | null;
  /** The name, email and phone to show until the contact's record has loaded. */
  fallbackName?: string | null;
  fallbackEmail?: string | null;
  fallbackPhone?: string | null;
  /** By default, a tap opens the contact's profile. */
  onPress?: () => void;
};

/** Loads a contact by id and shows their card. */
export function ContactCardLinked({ contactId, onPress, ...known }: Props) {
  const router = useRouter();
  const id = contactId ? String(contactId) : null;
  const { data } = useQuery(id && contactPath(id), undefined, selectContact);
  if (!id) return null;

  const fallback: Partial<Contact> = {
    id: Number(id),
    name: known.fallbackName ?? null,
    email: known.fallbackEmail ?? null,
    phone: known.fallbackPhone ?? null,
  };
  return (
    <ContactCard
      contact={data ?? fallback}
      onPress={onPress ?? (() => router.push({ pathname: '/contacts/[id]', params: { id } }))}
    />
  );
}
