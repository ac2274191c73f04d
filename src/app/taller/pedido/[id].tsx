import { PlainScreen } from '@/core/shell/plain-screen';

export default function IdRoute() {
  return <PlainScreen title="Pedido" />;
}
