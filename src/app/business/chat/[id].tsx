export { ChatThreadScreen as default } from '@/corvane/conversations/team-chats/chat-thread-screen';
