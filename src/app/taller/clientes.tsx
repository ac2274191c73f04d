import { PlainScreen } from '@/core/shell/plain-screen';

export default function ClientesRoute() {
  return <PlainScreen title="Clientes" />;
}
