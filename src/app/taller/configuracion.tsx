export { Configuracion as default } from '@/workshop/settings/settings-screen';
