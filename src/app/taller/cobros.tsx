export { HistorialCobros as default } from '@/workshop/payments/payments-screen';
