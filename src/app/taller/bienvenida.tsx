export { BienvenidaNegocio as default } from '@/workshop/onboarding/welcome-screen';
