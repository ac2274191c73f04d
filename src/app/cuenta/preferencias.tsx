import { PlainScreen } from '@/core/shell/plain-screen';

export default function PreferenciasRoute() {
  return <PlainScreen titulo="Preferencias" />;
}
