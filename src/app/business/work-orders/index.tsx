export { WorkOrdersScreen as default } from '@/corvane/production/work-orders/work-orders-screen';
