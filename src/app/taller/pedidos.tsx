export { PedidosTienda as default } from '@/workshop/store/orders-screen';
