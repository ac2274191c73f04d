export { PreferenciasCuenta as default } from '@/community/account/preferences-screen';
