import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { SmsMessage } from '@/corvane/conversations/customer-threads/sms-message';
import { Icon } from '@/corvane/kit/icons/icon';
import { MessageEnter } from '@/corvane/kit/messaging/message-enter';
import { MessageList, type MessageListHandle } from '@/corvane/kit/messaging/message-list';
import type { PendingSend } from '@/corvane/kit/messaging/pending-send';
import { RemoveUnsent } from '@/corvane/kit/messaging/remove-unsent';
import { InsteadOfMessages } from '@/corvane/kit/messaging/thread-frame';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';

import type { ThreadContact } from '../bubble/sender';
import { SmsBubble } from '../bubble/sms-bubble';
import { isOutbound } from '../outbound';
import { groupMessagesByDate, type ThreadItem } from '../thread-items';

type Props = {
  ref: Ref<MessageListHandle>;
  messages: SmsMessage[];
  loading: boolean;
  failed: boolean;
  onReload: () => void;
  pending: PendingSend<SmsMessage>[];
  lastSentTmpId: string | null;
  onRetry: (text: SmsMessage) => void;
  onRemove: (tmpId: string) => void;
  contact: ThreadContact;
  companyPhones: string[];
  isNew: boolean;
};

/** The entries of a customer's thread, with the newest at the bottom. */
export function ThreadList(props: Props) {
  const { ref, messages, loading, failed, onReload, pending, isNew } = props;
  const rows = groupMessagesByDate([...messages, ...pending.map(shownMessage)]).reverse();

  if (!rows.length) {
    return (
      <InsteadOfMessages>
        {loading ? (
          <Loading label="Loading messages…" />
        ) : failed ? (
          <ErrorView message="Could not load the messages." onRetry={onReload} />
        ) : (
          <Empty
            icon="chatbubbles-outline"
            label={isNew ? 'Enter a number and send a message' : 'No messages yet'}
          />
        )}
      </InsteadOfMessages>
    );
  }
  return (
    <MessageList
      ref={ref}
      rows={rows}
      keyOf={(row) => row.key}
      renderRow={(row) => <Row row={row} {...props} />}
      extraData={pending}
    />
  );
}

/** A pending text with its display status. It shows as sending until the server lists it. */
const shownMessage = ({ status, message }: PendingSend<SmsMessage>): SmsMessage =>
  status === 'failed' || status === 'scheduled' ? { ...message, status } : message;

function Row({ row, ...list }: Props & { row: ThreadItem }) {
  if (row.type === 'date') return <Text style={styles.date}>{row.label}</Text>;
  if (row.type === 'context') {
    return (
      <View style={styles.context}>
        <View style={styles.line} />
        <Icon name={row.icon} size={12} color={colors.textMuted} />
        <Text style={styles.contextText}>{row.label}</Text>
        <View style={styles.line} />
      </View>
    );
  }
  const { data } = row;
  const sent = list.pending.find(({ tmpId }) => tmpId === data.id);
  const failed = sent?.status === 'failed';
  return (
    <MessageEnter animate={!!sent && sent.tmpId === list.lastSentTmpId}>
      <View>
        <SmsBubble
          msg={data}
          own={isOutbound(data, list.companyPhones)}
          {...list.contact}
          onRetry={
            failed && sent.retryable !== false ? () => list.onRetry(sent.message) : undefined
          }
          failureReason={failed ? sent.error : undefined}
          scheduledNote={sent?.status === 'scheduled' ? sent.scheduledNote : undefined}
        />
        {failed && <RemoveUnsent onPress={() => list.onRemove(sent.tmpId)} />}
      </View>
    </MessageEnter>
  );
}

const styles = StyleSheet.create({
  date: {
    alignSelf: 'center',
    marginVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.surface3,
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 16,
    color: colors.textSecondary,
  },
  context: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.xl,
    marginVertical: spacing.sm,
  },
  contextText: { fontFamily: fonts.regular, fontSize: 11, lineHeight: 16, color: colors.textMuted },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
});
