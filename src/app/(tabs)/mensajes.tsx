import { PlainScreen } from '@/core/shell/plain-screen';

export default function MensajesRoute() {
  return <PlainScreen titulo="Mensajes" />;
}
