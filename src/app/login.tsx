export { LoginScreen as default } from '@/core/session/login-screen';
