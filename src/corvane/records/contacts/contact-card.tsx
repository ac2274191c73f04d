import type { StyleProp, ViewStyle } from 'react-native';

import { imageUrl } from '@/core/ui/image-url';
import { formatDate } from '@/corvane/kit/format/dates';
import { capitalised } from '@/corvane/kit/format/words';
import { openMail } from '@/corvane/kit/navigation/open-outside';
import { Avatar } from '@/corvane/kit/ui/avatar';
import type { CardFact } from '@/corvane/kit/ui/fact-row';
import { ProfileCard, type CardAction } from '@/corvane/kit/ui/profile-card';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import type { Contact } from './contact';
import { contactName, givenName } from './contact-name';

type Props = {
  /** What is known of them: other records carry less of their customers. */
  contact: Partial<Contact>;
  /** The company to name in place of the contact's own. */
  companyName?: string | null;
  onPress?: () => void;
  onMessage?: () => void;
  onCall?: () => void;
  onEdit?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A contact as every screen shows them. */
export function ContactCard({ contact, companyName, onPress, style, ...ways }: Props) {
  const { email, phone, status, category, source, corvane_link } = contact;
  const shownName = contactName(contact, 'Unnamed contact');
  const call = usePhoneCall();
  const updated = formatDate(contact.updated_at);
  const active = Number(status) === 1;

  const facts: (Omit<CardFact, 'text'> & { text?: string | null })[] = [
    { icon: 'mail-outline', text: email, onPress: () => void openMail(email!) },
    { icon: 'call-outline', text: phone, onPress: () => call(phone, shownName) },
    { icon: 'business-outline', text: companyName ?? contact.company?.name },
    { icon: 'time-outline', text: updated && `Updated ${updated}` },
    { icon: 'pricetag-outline', text: source },
    { icon: 'link-outline', text: corvane_link && capitalised(corvane_link) },
  ];
  const actions: (Omit<CardAction, 'onPress'> & { onPress?: () => void })[] = [
    {
      icon: 'chatbubble-ellipses-outline',
      accessibilityLabel: 'Message',
      onPress: ways.onMessage,
    },
    { icon: 'call-outline', accessibilityLabel: 'Call', onPress: ways.onCall },
    { icon: 'pencil-outline', accessibilityLabel: 'Edit', onPress: ways.onEdit },
  ];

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
      name={shownName}
      status={status == null || status === '' ? null : active ? 'Active' : 'Inactive'}
      statusColor={active ? '#22C55E' : '#94A3B8'}
      chips={[category]}
      meta={facts.filter((fact): fact is CardFact => !!fact.text)}
      actions={actions.filter((action): action is CardAction => !!action.onPress)}
      onPress={onPress}
      style={style}
    />
  );
}
