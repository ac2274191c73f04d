export { ConfiguracionAnterior as default } from '@/community/account/redirects';
