export { NotificationPreferencesScreen as default } from '@/corvane/people/settings/notification-preferences-screen';
