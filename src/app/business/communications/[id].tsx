export { ThreadScreen as default } from '@/corvane/communications/thread/thread-screen';
