import { PlainScreen } from '@/core/shell/plain-screen';

export default function LoginRoute() {
  return <PlainScreen titulo="Login" />;
}
