/*
 * Turns a contact, possibly with only some of its fields, into the props of a `ProfileCard`. The
 * facts are first listed with texts that may be missing and then filtered, so an absent field
 * leaves no empty row. Presses on the email, the phone number and the two contact buttons go
 * through `useReach`, which looks up a contact that has an id again before it acts, so the card
 * may be drawn from older data.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { imageUrl } from '@/core/ui/image-url';
import { formatDate } from '@/corvane/kit/format/dates';
import { capitalised } from '@/corvane/kit/format/words';
import { Avatar } from '@/corvane/kit/ui/avatar';
import type { CardFact } from '@/corvane/kit/ui/fact-row';
import { ProfileCard, type CardAction } from '@/corvane/kit/ui/profile-card';

import type { Contact } from './contact';
import { contactName, givenName } from './contact-name';
import { useReach } from './use-reach';

type Props = {
  /** Partial, because other records embed only some of a contact's fields. */
  contact: Partial<Contact>;
  /** The company name to show instead of the one in the contact's record. */
  companyName?: string | null;
  /** Whether to show buttons to call and to message the contact. */
  reachable?: boolean;
  onPress?: () => void;
  onEdit?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The card that shows a contact, the same on every screen. */
export function ContactCard(props: Props) {
  const { contact, companyName, reachable = false, onPress, onEdit, style } = props;
  const { phone, status, category, source, corvane_link } = contact;
  const reach = useReach();
  const call = () => reach.call(contact);
  const updated = formatDate(contact.updated_at);
  // The status may be a number or a numeric string, so 1 and "1" both count as active. A missing
  // or empty status fails this test as well, which is why the `status` prop below checks for those
  // first and shows no status instead of "Inactive".
  const active = Number(status) === 1;

  const facts: (Omit<CardFact, 'text'> & { text?: string | null })[] = [
    {
      icon: 'mail-outline',
      text: contact.email ?? contact.user?.email,
      onPress: () => reach.mail(contact),
    },
    { icon: 'call-outline', text: phone, onPress: call },
    { icon: 'business-outline', text: companyName ?? contact.company?.name },
    { icon: 'time-outline', text: updated && `Updated ${updated}` },
    { icon: 'pricetag-outline', text: source },
    { icon: 'link-outline', text: corvane_link && capitalised(corvane_link) },
  ];
  const actions: CardAction[] = [];
  // Both buttons depend on the number, since messages are threaded by phone number too. A contact
  // without one gets neither, even if `reachable` is set.
  if (reachable && phone) {
    const write = () => reach.write(contact);
    actions.push(
      { icon: 'chatbubble-ellipses-outline', accessibilityLabel: 'Message', onPress: write },
      { icon: 'call-outline', accessibilityLabel: 'Call', onPress: call },
    );
  }
  if (onEdit) actions.push({ icon: 'pencil-outline', accessibilityLabel: 'Edit', onPress: onEdit });

  return (
    <ProfileCard
      avatar={
        <Avatar
          size={48}
          name={givenName(contact)}
          lastname={contact.lastname}
          imageUrl={imageUrl(contact.image || contact.image_path || contact.photo)}
        />
      }
      name={contactName(contact, 'Unnamed contact')}
      status={status == null || status === '' ? null : active ? 'Active' : 'Inactive'}
      statusColor={active ? '#22C55E' : '#94A3B8'}
      chips={[category]}
      meta={facts.filter((fact): fact is CardFact => !!fact.text)}
      actions={actions}
      onPress={onPress}
      style={style}
    />
  );
}
