import { PlainScreen } from '@/core/shell/plain-screen';

export default function CotizacionesRoute() {
  return <PlainScreen title="Cotizaciones" />;
}
