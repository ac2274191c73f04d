export { MiCuenta as default } from '@/community/account/account-screen';
