export { EspacioNegocio as default } from '@/workshop/home/espacio-negocio';
