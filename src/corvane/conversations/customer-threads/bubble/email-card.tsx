/*
 * Shows a mail as a compact card: sender, subject, the start of the body and the time. A tap
 * toggles one more line, which emailDetails builds from the same entry. The rest of a long body
 * isn't shown here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { formatMessageTime } from '@/corvane/kit/format/time-labels';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import { emailDetails } from './details';
import { emailSender } from './sender';
import type { BubbleProps } from './sms-bubble';
import { bubbleStyles, OWN_COLOR } from './styles';

/**
 * Counted in characters: a body of 90 stays whole, and one of 91 is cut to 90 with an ellipsis.
 * Line breaks can cut it sooner, at four lines.
 */
const PREVIEW_LENGTH = 90;

/** An e-mail within a thread of texts, with its subject and a preview. A tap shows the details. */
export function EmailCard(props: BubbleProps) {
  // The props also hold the contact's fields, so they are passed on whole where a ThreadContact is
  // needed.
  const { msg, own } = props;
  // Each card keeps its own state, so several can be open at once.
  const [open, setOpen] = useState(false);
  const body = msg.body ?? '';
  return (
    <Pressable
      role="button"
      aria-label="Tap to see email details"
      style={[styles.card, own && styles.own]}
      onPress={() => setOpen(!open)}
    >
      <View style={styles.head}>
        <Icon name="mail" size={14} color={colors.textSecondary} />
        <Text style={[bubbleStyles.sender, styles.from]} numberOfLines={1}>
          {emailSender(msg, own, props)}
        </Text>
      </View>
      <Text style={text.smallName} numberOfLines={1}>
        {msg.subject || 'Email'}
      </Text>
      {!!body && (
        <Text style={styles.preview} numberOfLines={4}>
          {body.length > PREVIEW_LENGTH ? `${body.slice(0, PREVIEW_LENGTH)}…` : body}
        </Text>
      )}
      <Text style={bubbleStyles.small}>{formatMessageTime(msg.created_at)}</Text>
      {open && <Text style={bubbleStyles.small}>{emailDetails(msg, own, props)}</Text>}
    </Pressable>
  );
}

/**
 * An own card's border turns transparent instead of going away, so both kinds keep the same size.
 */
const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    gap: spacing.xs,
    minWidth: 200,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  own: { borderColor: 'transparent', backgroundColor: OWN_COLOR },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  from: { flexShrink: 1 },
  preview: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
});
