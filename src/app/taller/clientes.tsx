export { Clientes as default } from '@/workshop/clients/clients-screen';
