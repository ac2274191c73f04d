export { ThreadScreen as default } from '@/corvane/conversations/customer-threads/thread/thread-screen';
