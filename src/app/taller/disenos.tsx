export { Disenos as default } from '@/workshop/design-requests/design-requests-screen';
