export { DashboardScreen as default } from '@/corvane/home/dashboard/dashboard-screen';
