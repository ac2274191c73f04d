import { PlainScreen } from '@/core/shell/plain-screen';

export default function TemaRoute() {
  return <PlainScreen titulo="Apariencia" />;
}
