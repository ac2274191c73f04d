import { PlainScreen } from '@/core/shell/plain-screen';

export default function SlugRoute() {
  return <PlainScreen titulo="Tapicero" />;
}
