export { Finanzas as default } from '@/workshop/finances/finances-screen';
