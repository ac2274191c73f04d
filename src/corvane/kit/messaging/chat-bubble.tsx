/*
 * Draws a message in one of two layouts: other people's as a full-width row with avatar, name and
 * formatted text, the user's own as a bubble on the right with a delivery line. For an own
 * message, `optimisticStatus` steers everything: it decides whether the bubble can be tapped to
 * retry, whether its attachments react to touch and what the delivery line says. Without a status
 * the message counts as sent, and its time and reads are shown. Nothing here holds state, so a
 * change shows only when new props arrive.
 */
import { memo, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { textOf } from '@/core/api/answers';
import { formatTime } from '@/corvane/kit/format/chat-times';
import { titleInitials } from '@/corvane/kit/format/names';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';

import { FormattedText } from './formatted-text';
import { MessageAttachments } from './message-attachments';
import type { PendingSend } from './pending-send';
import type { ChatMessage } from './records';

type Props = {
  message: ChatMessage;
  /** Whether the signed-in user wrote the message. */
  own: boolean;
  /**
   * The sender's name. This prop, `avatarUrl` and `avatarName` are only for other people's
   * messages.
   */
  senderName?: string;
  avatarUrl?: string;
  /** The name whose initials are shown if there is no picture. Defaults to `senderName`. */
  avatarName?: string;
  /** The status of an own message that this phone is sending. */
  optimisticStatus?: SendStatus;
  /** Called when the user taps a message that couldn't be sent. */
  onRetry?: () => void;
};

/**
 * Taken from `PendingSend`, so a status added there is accepted here too and `Delivery` has to
 * cope with it.
 */
type SendStatus = PendingSend<ChatMessage>['status'];

/**
 * One message of a thread. It is memoised, so pass the same objects and functions on each render.
 */
export const ChatBubble = memo(function ChatBubble(props: Props) {
  return props.own ? <OwnMessage {...props} /> : <OthersMessage {...props} />;
});

/**
 * The initials fall back with `||`, so an empty `avatarName` also gives way to `senderName`.
 */
function OthersMessage({ message, senderName, avatarUrl, avatarName }: Props) {
  // `!!text` below turns an empty text into false. A bare empty string would be a child of a
  // `View`, and React Native wants strings inside `Text`.
  const text = textOf(message.message);
  return (
    <View style={styles.row}>
      <View style={styles.avatar}>
        <Avatar name={titleInitials(avatarName || senderName)} imageUrl={avatarUrl} size={28} />
      </View>
      <View style={styles.content}>
        {!!senderName && (
          <Text style={styles.sender} numberOfLines={1}>
            {senderName}
          </Text>
        )}
        {!!text && <FormattedText text={text} />}
        <MessageAttachments attachments={message.attachments} own={false} />
      </View>
    </View>
  );
}

/**
 * The text is shown as typed, so `**Done**` keeps its asterisks here. Attachments ignore touches
 * under any status, including "failed", so a tap on a picture that wasn't sent reaches the bubble
 * and retries.
 */
function OwnMessage({ message, optimisticStatus, onRetry }: Props) {
  const text = textOf(message.message);
  return (
    <Bubble failed={optimisticStatus === 'failed'} onRetry={onRetry}>
      {!!text && <Text style={styles.text}>{text}</Text>}
      <View style={optimisticStatus && styles.underWay}>
        <MessageAttachments attachments={message.attachments} own />
      </View>
      <View style={styles.meta}>
        <Delivery message={message} status={optimisticStatus} />
      </View>
    </Bubble>
  );
}

type BubbleProps = PropsWithChildren<{ failed: boolean; onRetry?: () => void }>;

/**
 * Going from failed to another status swaps the `Pressable` for a `View`, so React mounts the
 * children anew and any state inside them is lost.
 */
function Bubble({ failed, onRetry, children }: BubbleProps) {
  // Only a failed message is a button, so screen readers don't announce the others as something to
  // press.
  if (!failed) return <View style={styles.bubble}>{children}</View>;
  return (
    <Pressable
      role="button"
      aria-label="Message not delivered — tap to retry"
      style={({ pressed }) => [styles.bubble, pressed && styles.pressed]}
      onPress={() => onRetry?.()}
    >
      {children}
    </Pressable>
  );
}

/**
 * Handles "failed" and "sending" first. Any other status, such as "scheduled", falls through to
 * the time and the check mark, just like no status.
 */
function Delivery({ message, status }: { message: ChatMessage; status?: SendStatus }) {
  if (status === 'failed') {
    return (
      <>
        <Icon name="alert-circle" size={13} color={colors.danger} />
        <Text style={[styles.metaText, styles.danger]}>Not delivered · Tap to retry</Text>
      </>
    );
  }
  if (status === 'sending') {
    return (
      <>
        <Text style={styles.metaText}>Sending…</Text>
        <Icon name="time-outline" size={12} color={colors.textTertiary} />
      </>
    );
  }
  // Anything but an array counts as no reads. One read shows "Seen", three show "Seen 3".
  const reads = Array.isArray(message.reads) ? message.reads.length : 0;
  // The double check mark is there even without reads; only its colour tells whether someone has
  // seen the message.
  return (
    <>
      <Text style={styles.metaText}>{formatTime(message.created_at)}</Text>
      {reads > 0 && <Text style={styles.metaText}>{reads > 1 ? `Seen ${reads}` : 'Seen'}</Text>}
      <Icon name="checkmark-done" size={14} color={reads > 0 ? colors.text : colors.textMuted} />
    </>
  );
}

/**
 * The avatar's radius of 14 is half the size of 28 that `OthersMessage` passes, so change the two
 * together.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  avatar: { alignSelf: 'flex-start', borderRadius: 14, backgroundColor: colors.surface3 },
  content: { flex: 1 },
  sender: {
    marginBottom: 2,
    fontFamily: fonts.semibold,
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
  },
  bubble: {
    alignSelf: 'flex-end',
    maxWidth: '85%',
    marginVertical: spacing.xs,
    marginHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
    borderBottomRightRadius: 2,
    backgroundColor: colors.surface4,
  },
  pressed: { opacity: 0.7 },
  // Attachments that are still being sent can't be opened. A tap on them goes to the bubble.
  underWay: { pointerEvents: 'none' },
  text: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 20, color: colors.text },
  meta: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.xs,
    marginTop: spacing.xs,
  },
  metaText: { fontFamily: fonts.regular, fontSize: 11, lineHeight: 16, color: colors.textTertiary },
  danger: { color: colors.danger },
});
