/*
 * Draws the two kinds of rows in the message list: a conversation with its latest entry, and a
 * contact to whom a first message can be sent. Both share one layout of avatar, texts and a
 * trailing part. Both are memoised with `sameProps`, which decides when a row is drawn again. A
 * row keeps no data of its own and hands its record back through `onPress`.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { sameProps } from '@/corvane/conversations/same-props';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { formatPhoneDisplay, isNumberOnly } from '@/corvane/kit/format/phone-numbers';
import { formatConversationTime } from '@/corvane/kit/format/time-labels';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import type { Contact } from '@/corvane/records/contacts/contact';

import { isCallConv, isUnreadConv, type PhoneConversation } from './conversations';

/**
 * In UTF-16 units, as `length` counts them. A text of 48 is shown whole; one of 49 is cut to 48
 * and gets an ellipsis.
 */
const PREVIEW_LENGTH = 48;

/**
 * `onPress` receives the conversation, so one handler can serve the whole list.
 */
type RowProps = { conv: PhoneConversation; onPress: (conv: PhoneConversation) => void };

/** A customer's row in the conversation list, with the latest message or call. */
export const ConversationRow = memo(function ConversationRow({ conv, onPress }: RowProps) {
  // Decides the bolder name, the brighter preview and whether the count is shown, so these change
  // together.
  const unread = isUnreadConv(conv);
  // A call shows the word 'Call' in place of its body, and a phone in the badge.
  const isCall = isCallConv(conv);
  // This may be a bare phone number. It is then formatted for display, and the avatar gets a
  // person icon.
  const name = nameOf(conv);
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => onPress(conv)}
    >
      <View>
        <Avatar
          filled
          size={46}
          name={name}
          imageUrl={personAvatarUrl(conv.person)}
          icon={isNumberOnly(name) ? 'person' : undefined}
        />
        <View style={styles.badge}>
          <Icon name={isCall ? 'call' : 'chatbubble-ellipses'} size={10} color={colors.onBrand} />
        </View>
      </View>
      <View style={styles.texts}>
        <Text style={[styles.name, unread && styles.unreadName]} numberOfLines={1}>
          {isNumberOnly(name) ? formatPhoneDisplay(name) : name}
        </Text>
        {!!conv.companyName && (
          <Text style={styles.small} numberOfLines={1}>
            {conv.companyName}
          </Text>
        )}
        <Text style={[styles.preview, unread && styles.unreadPreview]} numberOfLines={1}>
          {isCall ? 'Call' : previewOf(conv.body)}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={styles.small}>{formatConversationTime(conv.created_at)}</Text>
        {unread && (
          <Text style={styles.count} numberOfLines={1}>
            {conv.unread_count}
          </Text>
        )}
      </View>
    </Pressable>
  );
}, sameProps);

/**
 * Takes the first of name, phone and e-mail that has a character other than blanks and dashes. A
 * name of '—' with the phone '+16025550199' thus gives the phone, and a row with none of the three
 * gets the fixed label.
 */
const nameOf = ({ contactName, contactPhone, contactEmail }: PhoneConversation) =>
  [contactName, contactPhone, contactEmail].find((name) => /[^\s–—-]/.test(name)) ??
  'Sin identificar';

/**
 * A null or empty body gives the placeholder. The row may shorten the result further, since it
 * shows a single line.
 */
const previewOf = (body: string | null | undefined) =>
  !body ? 'No messages' : body.length > PREVIEW_LENGTH ? `${body.slice(0, PREVIEW_LENGTH)}…` : body;

type ContactProps = { contact: Contact; onPress: (contact: Contact) => void };

/** A row for a contact without a conversation. A tap starts one. */
export const ContactStartRow = memo(function ContactStartRow({ contact, onPress }: ContactProps) {
  const name = fullName(contact.name, contact.lastname, 'Unknown');
  // The first characters of the first two words: 'Ana María López' gives 'AM', and a single word
  // gives one letter. Spreading the word splits it by code points, so an emoji at its start isn't
  // cut in half. An empty word gives undefined, which `join` leaves out.
  const initials = name
    .split(/\s+/, 2)
    .map((word) => [...word][0])
    .join('');
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => onPress(contact)}
    >
      <Avatar
        filled
        name={initials}
        imageUrl={personAvatarUrl(contact)}
        icon={isNumberOnly(name) ? 'person' : undefined}
      />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
        <Text style={styles.small}>{contact.phone}</Text>
      </View>
      <View style={styles.tag}>
        <Icon name="chatbubble-ellipses-outline" size={13} color={colors.textSecondary} />
        <Text style={styles.small}>New chat</Text>
      </View>
    </Pressable>
  );
}, sameProps);

/**
 * Some values depend on each other. The badge is a circle because its radius is half of its 18
 * points, and its border in the screen's colour sets it off from the avatar. The count is round
 * for one digit, as its least width equals its line height, and `overflow` clips its background to
 * the rounded corners. `minWidth: 0` lets long texts shrink instead of pushing out the trailing
 * part.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderSubtle,
  },
  pressed: { backgroundColor: colors.surface1, opacity: 0.7 },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    borderWidth: 2,
    borderColor: colors.bg,
    backgroundColor: colors.brand,
  },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: fonts.regular, fontSize: 15, lineHeight: 21, color: colors.text },
  unreadName: { fontFamily: fonts.semibold },
  small: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 17, color: colors.textMuted },
  preview: { fontFamily: fonts.regular, fontSize: 13.5, lineHeight: 19, color: colors.textMuted },
  unreadPreview: { color: colors.text },
  end: { alignItems: 'flex-end', gap: spacing.xs },
  count: {
    minWidth: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.brand,
    fontFamily: fonts.semibold,
    fontSize: 12,
    lineHeight: 20,
    textAlign: 'center',
    color: colors.onBrand,
  },
  tag: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
