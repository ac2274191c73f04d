export { Comentarios as default } from '@/community/feed/comments-screen';
