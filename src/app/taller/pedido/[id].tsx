export { PedidoTienda as default } from '@/workshop/store/order-screen';
