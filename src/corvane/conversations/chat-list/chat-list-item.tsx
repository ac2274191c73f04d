/*
 * Ties one conversation to the handlers of the whole list and draws it as a ChatRow, with no
 * archive handler for a contact who has no conversation yet.
 */
import { memo } from 'react';

import { sameProps } from '@/corvane/conversations/same-props';
import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';

import { ChatRow } from './chat-row';
import { isNewContact } from './customer-rows';

type Props = {
  item: Conversation;
  archivedView: boolean;
  onOpen: (item: Conversation) => void;
  onArchiveItem: (item: Conversation) => void;
};

/**
 * The closures below are new on each render, so the memo sits above them and compares the item and
 * the handlers instead.
 */
export const ChatListItem = memo(function ChatListItem(props: Props) {
  const { item, archivedView, onOpen, onArchiveItem } = props;
  return (
    <ChatRow
      conversation={item}
      archivedView={archivedView}
      onPress={() => onOpen(item)}
      onArchive={isNewContact(item) ? undefined : () => onArchiveItem(item)}
    />
  );
}, sameProps);
