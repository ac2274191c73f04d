import { PlainScreen } from '@/core/shell/plain-screen';

export default function TiendaRoute() {
  return <PlainScreen title="Tienda en Línea" />;
}
