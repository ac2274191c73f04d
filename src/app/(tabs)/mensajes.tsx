export { Mensajes as default } from '@/community/messages/messages-screen';
