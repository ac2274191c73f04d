import { PlainScreen } from '@/core/shell/plain-screen';

export default function ForgotPasswordRoute() {
  return <PlainScreen titulo="Recuperar contraseña" />;
}
