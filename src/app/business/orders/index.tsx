export { OrdersTab as default } from '@/corvane/production/orders/orders-screen';
