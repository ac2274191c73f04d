export { NotificationLogsScreen as default } from '@/corvane/logs/notification-logs-screen';
