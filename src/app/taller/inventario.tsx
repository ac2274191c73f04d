export { Inventario as default } from '@/workshop/stock/stock-screen';
