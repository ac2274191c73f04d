export { NotificationsScreen as default } from '@/corvane/home/notifications/notifications-screen';
