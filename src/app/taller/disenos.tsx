import { PlainScreen } from '@/core/shell/plain-screen';

export default function DisenosRoute() {
  return <PlainScreen title="Diseño 3D y CNC" />;
}
