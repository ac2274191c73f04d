export { DashboardTab as default } from '@/corvane/home/business-home';
