export { Agenda as default } from '@/workshop/agenda/agenda-screen';
