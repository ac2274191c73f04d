import { PlainScreen } from '@/core/shell/plain-screen';

export default function DirectorioRoute() {
  return <PlainScreen titulo="Directorio" />;
}
