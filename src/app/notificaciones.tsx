import { PlainScreen } from '@/core/shell/plain-screen';

export default function NotificacionesRoute() {
  return <PlainScreen titulo="Notificaciones" />;
}
