/*
 * Shows a chat together with everything that can be sent from it. The route's parameters become a
 * `Thread`, whose messages pass through several hooks in order: the history loads them, the live
 * room takes them over, and the outbox adds the pending ones before the list shows the result.
 * Written text and booked appointments both leave through `send`, whereas files go straight to the
 * outbox.
 */
import { useRef, useState } from 'react';

import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { personIdOf } from '@/core/session/person';
import { useDraft } from '@/core/session/use-draft';
import { AttachMenu } from '@/corvane/kit/messaging/attach-menu';
import type { AttachmentKey } from '@/corvane/kit/messaging/attachment-rows';
import { Composer } from '@/corvane/kit/messaging/composer';
import { MessageList, type MessageListHandle } from '@/corvane/kit/messaging/message-list';
import { ThreadFrame } from '@/corvane/kit/messaging/thread-frame';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { NewEventModal } from '@/corvane/records/calendar/new-event-modal';
import { MessageRow } from '@/corvane/records/team-chat/message-row';
import { NoMessages } from '@/corvane/records/team-chat/no-messages';
import { nameOfOther } from '@/corvane/records/team-chat/people';
import { shownMessages } from '@/corvane/records/team-chat/shown-messages';
import type { Thread } from '@/corvane/records/team-chat/thread';
import { useLiveRoom } from '@/corvane/records/team-chat/use-live-room';
import { useSending } from '@/corvane/records/team-chat/use-sending';

import { appointmentText } from './appointment-text';
import { ChatHeader } from './chat-header';
import { useHistory } from './use-history';

/** A chat with one person or with a group. */
export function ChatThreadScreen() {
  const { kind, category, name = '', image = '' } = useRouteTexts();
  const id = useRouteId();
  const { user } = useAuth();
  const me = personIdOf(user);
  // A missing or unknown kind counts as a group; only "direct" opens a chat with one person.
  const isGroup = kind !== 'direct';
  // This return has to stay below the hooks, because React needs the same hooks to run in each
  // render.
  if (!id) {
    return <NotFound title="Chat" message="Chat not found" fallbackHref="/messages" />;
  }

  return (
    <ChatThread
      // The React key resets all state when the chat changes, so that no draft or message ends up in
      // another chat.
      key={JSON.stringify([isGroup, id, me])}
      thread={{ id: String(id), isGroup, me: me === null ? null : String(me) }}
      isClient={category === 'client'}
      name={name}
      image={image}
    />
  );
}

type Props = {
  thread: Thread;
  /** Whether the other person is a customer, not a team member. */
  isClient: boolean;
  /** The name and image from the route, which may be empty. */
  name: string;
  image: string;
};

function ChatThread({ thread, isClient, name, image }: Props) {
  const { id, isGroup } = thread;
  const list = useRef<MessageListHandle>(null);
  // The message list sets this and `useHistory` reads it, so the state lives in their common
  // parent.
  const [isReadingOlder, setReadingOlder] = useState(false);
  const [attaching, setAttaching] = useState(false);
  const [booking, setBooking] = useState(false);
  // The kind is part of the draft's name because a group and a person may share an id: "group 7"
  // and "chat 7" are separate drafts.
  const { draft, setDraft, take, clear } = useDraft(`${isGroup ? 'group' : 'chat'} ${id}`, '');

  const history = useHistory(thread, isReadingOlder);
  const { participants, waiting, refetch } = history;
  const room = useLiveRoom(thread, history.messages);
  // The name from a notification or link is used only until the chat has loaded its own.
  const about = isGroup ? history.group : participants[id];
  const known = isGroup ? about?.name : nameOfOther(id, participants, history.messages);
  // `||` also skips empty strings, such as a route without a name. The title goes from the loaded
  // name to the route's name, then to "…" while loading and "Conversation" after that.
  const title = known || name || (waiting ? '…' : 'Conversation');
  // Once the group or person has loaded, its avatar counts even if it has none. The route's image
  // would otherwise bring back a picture that no longer applies.
  const picture = about ? about.avatar : image;

  const outbox = useSending(thread, title, room.messages);
  // Built from the room's messages, not the history's, as is the outbox above. The pending ones
  // are added here, so a message shows before the server has it.
  const messages = shownMessages(room.messages, outbox.pending, room.reads);

  // Closes the menu first, so that it isn't left open beneath the booking form or a file picker.
  // Any other key just closes it.
  const attach = (key: AttachmentKey) => {
    setAttaching(false);
    if (key === 'appointment') setBooking(true);
    else if (key === 'photos' || key === 'camera' || key === 'document')
      void outbox.pickAndSend(key);
  };

  const isColleague = !isGroup && !isClient;
  // The id is passed on only for a colleague. A group's id doesn't name a person, and a client's
  // belongs to the contacts.
  const guests = isColleague ? [Number(id)] : undefined;

  // Both the composer and a new appointment send through here. Text of nothing but spaces is
  // dropped before the room or the outbox hears of it.
  const send = (written: string) => {
    const text = written.trim();
    if (!text) return;
    room.tellTypingEnded();
    outbox.sendText(text);
    // The list isn't mounted while the chat is empty, so the ref is null when the first message is
    // sent.
    list.current?.showNewest();
  };
  return (
    <ThreadFrame
      header={
        <ChatHeader
          thread={thread}
          isClient={isClient}
          title={title}
          picture={picture}
          typing={room.peerTyping}
        />
      }
      dock={
        <Composer
          value={draft}
          onChangeText={(text) => {
            // Typing updates the draft and tells the room, whereas dictated text only updates the
            // draft.
            setDraft(text);
            room.tellTyping();
          }}
          onSend={() => send(take())}
          onAttach={() => setAttaching(true)}
          onSendAudio={(file) => outbox.sendFiles([file], 'audio')}
          dictation
          onDictateText={setDraft}
          placeholder="Message"
          sending={outbox.uploading}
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
              animate={message.id === outbox.lastSentTmpId}
              image={picture}
              title={title}
              onRetry={outbox.retry}
              onRemove={outbox.drop}
            />
          )}
          onOlder={history.loadOlderMessages}
          loadingOlder={history.loadingOlder}
          onRefresh={() => refetch()}
          refreshing={history.refreshing}
          onReadingOlder={setReadingOlder}
        />
      ) : (
        <NoMessages loading={waiting} error={history.error} onRetry={() => refetch()} />
      )}
      {attaching && <AttachMenu onSelect={attach} onClose={() => setAttaching(false)} />}
      <NewEventModal
        visible={booking}
        defaultTitle={`Meeting with ${title}`}
        personIds={guests}
        onClose={() => setBooking(false)}
        onCreated={(event) => {
          setBooking(false);
          clear();
          // The announcement goes out as an ordinary chat message, built from the created event
          // and not from the draft.
          send(appointmentText(event));
        }}
      />
    </ThreadFrame>
  );
}
