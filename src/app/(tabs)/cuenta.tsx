import { PlainScreen } from '@/core/shell/plain-screen';

export default function CuentaRoute() {
  return <PlainScreen titulo="Mi cuenta" />;
}
