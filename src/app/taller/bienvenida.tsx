import { PlainScreen } from '@/core/shell/plain-screen';

export default function BienvenidaRoute() {
  return <PlainScreen titulo="Configura tu negocio" />;
}
