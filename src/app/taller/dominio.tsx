import { PlainScreen } from '@/core/shell/plain-screen';

export default function DominioRoute() {
  return <PlainScreen title="Dominio web" />;
}
