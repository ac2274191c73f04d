export { MiCuenta as default } from '@/community/account/cuenta-screen';
