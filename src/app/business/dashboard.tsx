export { DashboardScreen as default } from '@/corvane/home/dashboard-screen';
