/*
 * Shows an order's group chat and sends texts and files to it. The loaded page feeds the live
 * room, the room's messages feed the outbox, and the rows are built from the room together with
 * what is still pending, so these hooks depend on their order. Typed text takes a separate path
 * through `useWaitingText`, which keeps it in the field until it is delivered.
 */
import { useRef, useState } from 'react';

import { personIdOf } from '@/core/session/person';
import { useQuery } from '@/corvane/kit/data/use-query';
import { AttachMenu } from '@/corvane/kit/messaging/attach-menu';
import type { AttachmentKey } from '@/corvane/kit/messaging/attachment-rows';
import { Composer } from '@/corvane/kit/messaging/composer';
import { MessageList, type MessageListHandle } from '@/corvane/kit/messaging/message-list';
import { ThreadFrame } from '@/corvane/kit/messaging/thread-frame';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { readPage } from '@/corvane/records/team-chat/history';
import { MessageRow } from '@/corvane/records/team-chat/message-row';
import { NoMessages } from '@/corvane/records/team-chat/no-messages';
import { shownMessages } from '@/corvane/records/team-chat/shown-messages';
import { messagesPath, type Thread } from '@/corvane/records/team-chat/thread';
import { useLiveRoom } from '@/corvane/records/team-chat/use-live-room';
import { useSending } from '@/corvane/records/team-chat/use-sending';

import { useWaitingText } from './use-waiting-text';

/** The latest messages of an order's group chat. The full history is in the team chats. */
export function OrderChat({ id, title }: { id: string; title: string }) {
  const me = personIdOf(useAuth().user);
  // The null check keeps a missing id from becoming the text 'null', which would pass for a real
  // one.
  const thread: Thread = { id, isGroup: true, me: me === null ? null : String(me) };
  const list = useRef<MessageListHandle>(null);
  const [attaching, setAttaching] = useState(false);

  const page = useQuery(messagesPath(thread), undefined, readPage);
  const { messages: latest, participants } = page.data ?? NOTHING;
  const room = useLiveRoom(thread, latest);
  const outbox = useSending(thread, title, room.messages);
  const messages = shownMessages(room.messages, outbox.pending, {});
  // Runs once the text is delivered. The list is mounted only when there are messages, so its ref
  // can still be null here.
  const text = useWaitingText(thread, title, () => {
    room.tellTypingEnded();
    list.current?.showNewest();
  });

  // The menu closes whatever was picked, but only these three keys reach the outbox; others do
  // nothing more.
  const attach = (key: AttachmentKey) => {
    setAttaching(false);
    if (key === 'photos' || key === 'camera' || key === 'document') void outbox.pickAndSend(key);
  };

  return (
    <ThreadFrame
      dock={
        <Composer
          value={text.draft}
          onChangeText={(written) => {
            // Typing by hand also tells the room, whereas dictated text goes straight into the
            // draft.
            text.setDraft(written);
            room.tellTyping();
          }}
          onSend={text.send}
          onAttach={() => setAttaching(true)}
          onSendAudio={(file) => outbox.sendFiles([file], 'audio')}
          dictation
          onDictateText={text.setDraft}
          placeholder="Type a message…"
          sending={text.sending || outbox.uploading}
        />
      }
    >
      {messages.length ? (
        <MessageList
          ref={list}
          rows={messages}
          keyOf={(message) => String(message.id)}
          renderRow={(message) => (
            <MessageRow
              message={message}
              thread={thread}
              participants={participants}
              pending={outbox.pending.find(({ tmpId }) => tmpId === message.id)}
              onRetry={outbox.retry}
              onRemove={outbox.drop}
            />
          )}
        />
      ) : (
        <NoMessages loading={page.waiting} error={page.error} onRetry={() => page.refetch()} />
      )}
      {attaching && <AttachMenu ofOrder onSelect={attach} onClose={() => setAttaching(false)} />}
    </ThreadFrame>
  );
}

/**
 * Kept outside the component so that the room gets the same empty list on every render without
 * data. A literal inside would be a new object each time and look like a change to anything that
 * compares by identity.
 */
const NOTHING = { messages: [], participants: {} };
