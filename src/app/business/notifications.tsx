export { NotificationsScreen as default } from '@/corvane/home/notices/notifications-screen';
