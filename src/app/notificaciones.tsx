export { Notificaciones as default } from '@/community/notifications/notifications-screen';
