export { SettingsScreen as default } from '@/corvane/people/settings/settings-screen';
