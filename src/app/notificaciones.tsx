export { Notificaciones as default } from '@/community/notices/notices-screen';
