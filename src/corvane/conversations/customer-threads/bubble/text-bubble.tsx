/*
 * Draws one text entry of a thread: sender, body, attachments, MMS pictures, and a last line with
 * the time and, for own texts, the delivery ticks. The delivery state is worked out once per
 * render and then decides the note, the ticks and what a tap does. A tap either sends a failed
 * text again or opens and closes the details. An attachment with a web address takes its own taps;
 * without one, the tap goes to the bubble around it.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { isWebAddress } from '@/core/device/link-rules';
import { openLink } from '@/core/device/links';
import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { formatMessageTime } from '@/corvane/kit/format/time-labels';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';

import { deliveryState } from '../delivery-state';
import { MmsImages } from '../mms-images';
import { DeliveryTicks } from './delivery-ticks';
import { textDetails } from './details';
import { MessageText } from './message-text';
import { staffName } from './sender';
import type { BubbleProps } from './sms-bubble';
import { bubbleStyles } from './styles';

/** A text message with its attachments. A tap shows details, or resends a failed text. */
export function TextBubble(props: BubbleProps) {
  const { msg, own, onRetry, failureReason, scheduledNote } = props;
  const [open, setOpen] = useState(false);
  const state = deliveryState(msg);
  // Both parts are needed: a failed text without `onRetry` still opens its details on a tap.
  const canRetry = state === 'failed' && !!onRetry;
  // A body of blanks alone becomes empty, so no empty text line is drawn above the pictures.
  const body = msg.body?.trim();
  const sender = own && staffName(msg);
  // The lookup has just two keys. A state such as 'sent' gives undefined, and then no note is
  // drawn.
  const note = own && { failed: failureReason, scheduled: scheduledNote }[state as string];

  // The bubble and the button in its last line share this handler. The inner button takes a tap on
  // itself, so one tap doesn't toggle the details twice.
  const act = canRetry ? onRetry : () => setOpen(!open);
  return (
    // The whole bubble reacts to taps. Screen readers use the button in its last line: if the whole
    // bubble were a button, they couldn't reach its pictures.
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[bubbleStyles.bubble, own ? bubbleStyles.own : bubbleStyles.theirs]}
      onPress={act}
    >
      {!!sender && <Text style={bubbleStyles.sender}>{sender}</Text>}
      {!!body && <MessageText body={body} />}
      {recordsOf<File>(msg.attachments).map((file, i) => (
        <Attachment key={file.id ?? i} file={file} />
      ))}
      <MmsImages sid={msg.sid} count={Number(msg.num_media) || 0} />
      <Pressable
        role="button"
        aria-label={
          canRetry ? 'Message not delivered — tap to retry' : 'Tap to see message details'
        }
        style={bubbleStyles.meta}
        onPress={act}
      >
        <Text style={bubbleStyles.small}>{formatMessageTime(msg.created_at)}</Text>
        {own && <DeliveryTicks state={state} canRetry={canRetry} />}
      </Pressable>
      {!!note && <Text style={bubbleStyles.small}>{note}</Text>}
      {open && <Text style={bubbleStyles.small}>{textDetails(msg, own, props)}</Text>}
    </Pressable>
  );
}

type File = NonNullable<SmsMessage['attachments']>[number];

/**
 * Shows a picture itself, and another file as an icon with its name. Without a name it shows the
 * last 18 characters of the address, where a file name usually stands.
 */
function Attachment({ file: { name, mime_type, ...given } }: { file: File }) {
  // Keep the attachment's first URL. A refetch may return another one, which would reload the file.
  const [file] = useState(given.file);
  // Without a web address there is no link: the button is disabled and lets taps through.
  const link = file && isWebAddress(file) ? file : undefined;
  // This tests `file`, not `link`, so a picture is drawn even when its address can't be opened.
  const isPicture = !!file && !!mime_type?.startsWith('image/');
  return (
    <Pressable
      role="button"
      aria-label="Open attachment"
      disabled={!link}
      style={[!isPicture && styles.file, !link && styles.local]}
      onPress={() => link && void openLink(link)}
    >
      {isPicture ? (
        <Image
          source={file}
          style={styles.picture}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={120}
        />
      ) : (
        <>
          <Icon name="document-outline" size={16} />
          <Text style={[bubbleStyles.text, styles.name]} numberOfLines={1}>
            {name || file?.slice(-18) || 'attachment'}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  picture: { width: 200, height: 200, borderRadius: 10, backgroundColor: colors.surface3 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.sm,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  name: { flexShrink: 1 },
  // A tap on an attachment that isn't uploaded yet counts as a tap on the bubble.
  local: { pointerEvents: 'none' },
});
