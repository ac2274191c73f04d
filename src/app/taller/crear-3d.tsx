import { PlainScreen } from '@/core/shell/plain-screen';

export default function Crear3DRoute() {
  return <PlainScreen titulo="Crear 3D" />;
}
