/*
 * Draws a call or voicemail from top to bottom: sender, icon and label, player, transcript,
 * transcribe control and time. The flags worked out before the markup decide which of these
 * appear. A transcript made here goes through onTranscribed into the state, and from there into
 * the same text that an entry's own transcript uses.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CallRecordingPlayer } from '@/corvane/conversations/calls/call-recording-player';
import { CallTranscribeControl } from '@/corvane/conversations/calls/call-transcribe-control';
import { canOfferTranscribe } from '@/corvane/conversations/calls/transcribe-pill';
import { formatMessageTime } from '@/corvane/kit/format/time-labels';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';

import { staffName } from './sender';
import type { BubbleProps } from './sms-bubble';
import { bubbleStyles } from './styles';

/** A call or a voicemail, with its recording and transcript. */
export function CallBubble({ msg, own }: BubbleProps) {
  // The transcript requested from this bubble. Used until the refetched entry has its own.
  const [received, setReceived] = useState('');
  const isVoicemail = msg.channel === 'voicemail';
  const label = msg.body || (isVoicemail ? 'Voicemail' : 'Call');
  // Whether a call was missed is read from its label, so a body of 'Missed call' turns the icon
  // red in any letter case.
  const missed = /missed/i.test(label);
  const id = typeof msg.call_log_id === 'number' ? msg.call_log_id : null;
  const recorded = !!msg.has_recording;
  // A missing duration becomes NaN, and NaN > 0 is false, so the call counts as not answered.
  const answered = !missed && Number(msg.duration) > 0;
  // An answered call gets a player even without the recording flag: 42 seconds and a numeric id
  // are enough.
  const plays = msg.channel === 'call' && !!id && (recorded || answered);
  const transcript = (msg.transcription ?? received).trim();
  // The control asserts that the id isn't null, so this must be false when there is no id.
  const offersWords = canOfferTranscribe(msg.channel, id, recorded, transcript !== '');
  // An empty name stays an empty string, so the markup tests it with !! to keep it out of the
  // View.
  const sender = own && staffName(msg);

  return (
    <View
      style={[
        bubbleStyles.bubble,
        own ? bubbleStyles.own : bubbleStyles.theirs,
        plays && styles.wide,
      ]}
    >
      {!!sender && <Text style={bubbleStyles.sender}>{sender}</Text>}
      <View style={styles.head}>
        <Icon
          name={
            isVoicemail
              ? 'mic-outline'
              : missed
                ? 'call'
                : own
                  ? 'arrow-up-outline'
                  : 'arrow-down-outline'
          }
          size={16}
          color={missed ? colors.danger : colors.textSecondary}
        />
        <Text style={[bubbleStyles.text, styles.label]}>{label}</Text>
      </View>
      {plays && <CallRecordingPlayer callLogId={id} hasRecording={recorded} />}
      {!isVoicemail && !!transcript && (
        <Text style={[bubbleStyles.text, styles.words]}>{transcript}</Text>
      )}
      {offersWords && (
        <CallTranscribeControl
          callLogId={id!}
          transcription={msg.transcription}
          status={msg.transcription_status}
          onTranscribed={setReceived}
        />
      )}
      <Text style={[bubbleStyles.small, styles.time]}>{formatMessageTime(msg.created_at)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { minWidth: 220 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { flexShrink: 1 },
  words: { fontStyle: 'italic' },
  time: { alignSelf: 'flex-end' },
});
