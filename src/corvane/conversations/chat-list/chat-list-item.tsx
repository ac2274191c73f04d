import { replaceEqualDeep } from '@tanstack/react-query';
import { memo } from 'react';

import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';

import { ChatRow } from './chat-row';
import { isNewContact } from './customer-rows';

type Props = {
  item: Conversation;
  archivedView: boolean;
  onOpen: (item: Conversation) => void;
  onArchiveItem: (item: Conversation) => void;
};

/** Each answer of the server makes new rows, most of which say the same as before. */
const isSame = (old: Props, now: Props) =>
  old.archivedView === now.archivedView &&
  old.onOpen === now.onOpen &&
  old.onArchiveItem === now.onArchiveItem &&
  replaceEqualDeep(old.item, now.item) === old.item;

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
}, isSame);
