import { View } from 'react-native';

import { ChatBubble } from '@/corvane/kit/messaging/chat-bubble';
import { MessageEnter } from '@/corvane/kit/messaging/message-enter';
import type { PendingSend } from '@/corvane/kit/messaging/pending-send';
import type { ChatMessage } from '@/corvane/kit/messaging/records';
import { RemoveUnsent } from '@/corvane/kit/messaging/remove-unsent';

import { senderOf, type Participants } from './people';
import { messageSenderId } from './senders';
import type { Thread } from './thread';

type Props = {
  message: ChatMessage;
  thread: Thread;
  participants: Participants;
  /** The sending status of a message that the server hasn't confirmed yet. */
  pending?: PendingSend<ChatMessage>;
  /** True for the message that was sent last, which slides in. */
  animate?: boolean;
  /** Sends a failed message again. */
  onRetry?: (message: ChatMessage) => void;
  onRemove: (tmpId: string) => void;
  /** The picture and name of a direct chat's other person, for messages that lack them. */
  image?: string;
  title?: string;
};

export function MessageRow(props: Props) {
  const { message, thread, participants, pending, animate = false, onRetry, image, title } = props;
  const isOwn = !!pending || (thread.me !== null && messageSenderId(message) === thread.me);
  if (isOwn) {
    return (
      <MessageEnter animate={!!pending && animate}>
        <View>
          <ChatBubble
            message={message}
            own
            optimisticStatus={pending?.status}
            onRetry={pending && (() => onRetry?.(message))}
          />
          {pending?.status === 'failed' && (
            <RemoveUnsent onPress={() => props.onRemove(pending.tmpId)} />
          )}
        </View>
      </MessageEnter>
    );
  }
  const { name, avatar } = senderOf(message, participants);
  return (
    <ChatBubble
      message={message}
      own={false}
      senderName={thread.isGroup ? name : undefined}
      avatarUrl={avatar || (thread.isGroup ? undefined : image) || undefined}
      avatarName={name || (thread.isGroup ? undefined : title)}
    />
  );
}
