export { ForgotPasswordScreen as default } from '@/core/session/forgot-password-screen';
