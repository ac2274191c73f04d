import { PlainScreen } from '@/core/shell/plain-screen';

export default function InventarioRoute() {
  return <PlainScreen title="Inventario" />;
}
