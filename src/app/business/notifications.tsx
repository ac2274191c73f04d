export { NotificationsScreen as default } from '@/corvane/notices/notifications-screen';
