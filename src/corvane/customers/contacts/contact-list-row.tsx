/*
 * Draws one contact of a list as a card with an avatar, a title, a category badge and up to two
 * detail lines. `contactLines` chooses the texts, and this component only adds the picture, the
 * badge and the styling for contacts without a name.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { CATEGORY_COLORS } from '@/corvane/records/contacts/categories';
import type { Contact } from '@/corvane/records/contacts/contact';

import { contactLines } from './contact-lines';

/**
 * `onPress` receives the contact, so a list can hand the same function to all its rows. It should
 * stay the same between renders, because a new function each time would defeat the memoisation.
 */
type Props = { contact: Contact; onPress: (contact: Contact) => void };

/** Memoised: lists of contacts are long. */
export const ContactListRow = memo(function ContactListRow({ contact, onPress }: Props) {
  // For an unnamed contact the avatar gets the first two characters of the phone in place of a
  // name: "312" gives "31". The icons can serve as keys below because the two possible details
  // never share one.
  const { title, isNamed, details } = contactLines(contact);
  // Trimmed so that stray spaces don't miss the entry in `CATEGORY_COLORS`. A missing or blank
  // category looks up no colour.
  const category = contact.category?.trim();
  return (
    <ListCard onPress={() => onPress(contact)}>
      <Avatar
        size={44}
        name={isNamed ? contact.name : contact.phone?.slice(0, 2)}
        lastname={isNamed ? contact.lastname : null}
        imageUrl={personAvatarUrl(contact)}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={[text.name, styles.name, !isNamed && styles.unnamed]} numberOfLines={2}>
            {title}
          </Text>
          <StatusBadge status={category} color={category && CATEGORY_COLORS[category]} />
        </View>
        {details.map(({ icon, line }) => (
          <View key={icon} style={styles.detail}>
            <Icon name={icon} size={12} color={colors.textTertiary} />
            <Text style={[text.small, styles.detailText]} numberOfLines={1}>
              {line}
            </Text>
          </View>
        ))}
      </View>
    </ListCard>
  );
});

/**
 * `flexShrink` lets long names and detail lines give way within the row, and `unnamed` sets a
 * phone number used as a title apart from a real name.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  // A category that doesn't fit beside the name wraps onto the next line.
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
  },
  name: { flexShrink: 1 },
  unnamed: { fontStyle: 'italic', color: colors.textMuted },
  detail: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  detailText: { flexShrink: 1 },
});
