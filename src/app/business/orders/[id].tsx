export { OrderProfileScreen as default } from '@/corvane/production/orders/order-profile-screen';
