import { PlainScreen } from '@/core/shell/plain-screen';

export default function BienvenidaRoute() {
  return <PlainScreen title="Configura tu negocio" />;
}
