export { ProductionCalendarScreen as default } from '@/corvane/production/calendar/production-calendar-screen';
