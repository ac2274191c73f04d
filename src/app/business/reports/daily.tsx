export { DailyReportScreen as default } from '@/corvane/people/daily-report/daily-report-screen';
