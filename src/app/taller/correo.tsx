export { Correo as default } from '@/workshop/mail/mail-screen';
