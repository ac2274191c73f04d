export { Documentos as default } from '@/workshop/documents/designs-screen';
