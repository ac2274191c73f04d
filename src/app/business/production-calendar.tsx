export { ProductionCalendarScreen as default } from '@/corvane/calendar/production-calendar-screen';
