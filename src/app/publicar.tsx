export { Publicar as default } from '@/community/feed/publish-screen';
