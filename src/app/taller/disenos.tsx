import { PlainScreen } from '@/core/shell/plain-screen';

export default function DisenosRoute() {
  return <PlainScreen titulo="Diseño 3D y CNC" />;
}
