/*
 * Decides whose name and face stand beside an entry. Names and pictures have separate chains of
 * fallbacks, which run from the entry's own fields to the thread's contact, so the two can come
 * from different places. An own entry stops before the contact, because the firm sent it.
 */
import { imageUrl } from '@/core/ui/image-url';
import { isCallEntry, type SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';

/** The name, phone number and picture of a thread's contact, where known. */
export type ThreadContact = {
  contactName?: string;
  contactPhone?: string;
  contactImage?: string;
};

export const isEvent = ({ channel, is_internal }: SmsMessage): boolean =>
  channel === 'event' || is_internal === true;

export const isEmail = ({ channel, type }: SmsMessage): boolean =>
  type === 'email' || channel === 'email';

/** The name of the staff member who sent an entry. */
export const staffName = ({ admin, author }: SmsMessage): string =>
  admin?.name || author?.name || '';

/**
 * find(Boolean) also skips an empty path, so a blank admin picture gives way to the author's.
 */
const staffPicture = ({ admin, author }: SmsMessage): string | undefined =>
  imageUrl([admin?.image_path, admin?.image, author?.image_path, author?.image].find(Boolean));

export const senderLabel = (entry: SmsMessage, contact: ThreadContact): string =>
  staffName(entry) || entry.contact_name || contact.contactName || contact.contactPhone || '';

const contactPicture = (entry: SmsMessage, contact: ThreadContact): string | undefined =>
  staffPicture(entry) ?? imageUrl(entry.contact_avatar) ?? imageUrl(contact.contactImage);

/** The name and avatar shown beside an entry. */
export type Sender = { name: string; picture: string | undefined; generic?: boolean };

export function senderOf(entry: SmsMessage, own: boolean, contact: ThreadContact): Sender {
  // Calls are ruled out first, as in SmsBubble, so a call entry marked as e-mail is treated as a
  // call.
  if (isEmail(entry) && !isCallEntry(entry)) {
    const name = emailSender(entry, own, contact);
    const picture = imageUrl(entry.sender_avatar_url) ?? staffPicture(entry);
    return own
      ? { name, picture, generic: !picture && !name }
      : { name, picture: picture ?? contactPicture(entry, contact) };
  }
  if (!own) {
    // For a call, the entry's contact picture goes before a staff member's; for other entries the
    // staff picture comes first.
    const face = isCallEntry(entry) ? imageUrl(entry.contact_avatar) : undefined;
    return {
      name: senderLabel(entry, contact),
      picture: face ?? contactPicture(entry, contact),
    };
  }
  const name = staffName(entry);
  const picture = staffPicture(entry);
  return { name, picture, generic: !picture && !name };
}

/**
 * The || passes over empty strings too: an own mail with a blank from_name and no staff name shows
 * its address.
 */
export const emailSender = (entry: SmsMessage, own: boolean, contact: ThreadContact): string =>
  entry.from_name ||
  staffName(entry) ||
  (own ? (entry.from_email ?? '') : senderLabel(entry, contact));
