import { PlainScreen } from '@/core/shell/plain-screen';

export default function PedidosRoute() {
  return <PlainScreen title="Pedidos" />;
}
