export { Feed as default } from '@/community/feed/feed-screen';
