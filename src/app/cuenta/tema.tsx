export { TemaCuenta as default } from '@/community/account/tema-screen';
