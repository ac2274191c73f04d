export { ChatThreadScreen as default } from '@/corvane/chat/chat-thread-screen';
