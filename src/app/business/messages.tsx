export { MessagesScreen as default } from '@/corvane/messages/messages-screen';
