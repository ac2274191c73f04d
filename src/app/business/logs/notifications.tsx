export { NotificationLogsScreen as default } from '@/corvane/home/logs/notification-logs-screen';
