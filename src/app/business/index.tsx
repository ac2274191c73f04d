export { DashboardTab as default } from '@/corvane/home/dashboard/business-home';
