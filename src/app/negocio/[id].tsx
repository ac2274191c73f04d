export { EspacioNegocio as default } from '@/workshop/home/business-space';
