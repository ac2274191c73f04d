export { PerfilNegocio as default } from '@/workshop/profile/business-profile-screen';
