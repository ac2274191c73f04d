export { Directorio as default } from '@/community/directory/directorio-screen';
