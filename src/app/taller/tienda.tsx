export { Tienda as default } from '@/workshop/store/store-screen';
