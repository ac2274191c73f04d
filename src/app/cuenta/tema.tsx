export { TemaCuenta as default } from '@/community/account/theme-screen';
