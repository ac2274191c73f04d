/*
 * Picks how an entry of the thread is drawn: a centred line for an event, otherwise an avatar
 * beside a call bubble, mail card or text bubble. The props go on to the chosen component whole,
 * so the contact's fields and the retry handler travel with the entry.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { isCallEntry, type SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { sameProps } from '@/corvane/conversations/same-props';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import { BubbleAvatar } from './bubble-avatar';
import { CallBubble } from './call-bubble';
import { EmailCard } from './email-card';
import { isEmail, isEvent, senderOf, type ThreadContact } from './sender';
import { TextBubble } from './text-bubble';

export type BubbleProps = ThreadContact & {
  msg: SmsMessage;
  /** Whether the firm sent the entry, rather than the customer. */
  own: boolean;
  /** Resends a text. Only set if sending failed and a retry is allowed. */
  onRetry?: () => void;
  failureReason?: string;
  scheduledNote?: string;
};

/** One entry of a customer's thread. Memoised, so it re-renders only if a prop changes. */
export const SmsBubble = memo(function SmsBubble(props: BubbleProps) {
  const { msg, own } = props;
  // Events are tested first, so an internal entry gets neither avatar nor bubble, whatever its
  // channel.
  if (isEvent(msg)) {
    return (
      <Text style={[text.small, styles.event]} numberOfLines={2}>
        {msg.body || 'Event'}
      </Text>
    );
  }
  const isCall = isCallEntry(msg);
  // A call goes before a mail: an entry that counts as both gets a CallBubble.
  const Entry = isCall ? CallBubble : isEmail(msg) ? EmailCard : TextBubble;
  // A mail can be known by its type alone, so its channel is set to 'email' here to give it the
  // mail badge.
  const channel = !isCall && isEmail(msg) ? 'email' : msg.channel;
  return (
    <View style={[styles.row, own && styles.ownRow]}>
      <BubbleAvatar sender={senderOf(msg, own, props)} channel={channel} />
      <Entry {...props} />
    </View>
  );
}, sameProps);

/**
 * An own row is reversed and aligned to the end, which keeps its avatar on the outer side, as in
 * the customer's rows.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    maxWidth: '86%',
    marginHorizontal: spacing.md,
    marginVertical: 3,
  },
  ownRow: { flexDirection: 'row-reverse', alignSelf: 'flex-end' },
  event: {
    alignSelf: 'center',
    maxWidth: '80%',
    marginVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 5,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.surface3,
    textAlign: 'center',
    color: colors.textSecondary,
  },
});
