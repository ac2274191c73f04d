export { WorkOrderProfileScreen as default } from '@/corvane/production/work-orders/work-order-profile-screen';
