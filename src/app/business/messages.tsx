export { MessagesScreen as default } from '@/corvane/conversations/chat-list/messages-screen';
