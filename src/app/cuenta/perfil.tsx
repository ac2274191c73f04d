export { PerfilAnterior as default } from '@/community/account/redirects';
