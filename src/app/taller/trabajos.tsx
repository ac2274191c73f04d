export { Trabajos as default } from '@/workshop/orders/orders-screen';
