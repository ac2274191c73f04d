export { Dominio as default } from '@/workshop/domain/domain-screen';
