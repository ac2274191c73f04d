export { Directorio as default } from '@/community/directory/directory-screen';
