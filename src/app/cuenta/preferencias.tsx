export { PreferenciasCuenta as default } from '@/community/account/preferencias-screen';
