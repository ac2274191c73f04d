import { PlainScreen } from '@/core/shell/plain-screen';

export default function CobrosRoute() {
  return <PlainScreen title="Historial" />;
}
