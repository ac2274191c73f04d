import { PlainScreen } from '@/core/shell/plain-screen';

export default function DominioRoute() {
  return <PlainScreen titulo="Dominio web" />;
}
