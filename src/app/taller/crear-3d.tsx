import { PlainScreen } from '@/core/shell/plain-screen';

export default function Crear3DRoute() {
  return <PlainScreen title="Crear 3D" />;
}
