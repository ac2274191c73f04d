export { Crear3D as default } from '@/workshop/design-tool/design-tool-screen';
