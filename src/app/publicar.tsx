import { PlainScreen } from '@/core/shell/plain-screen';

export default function PublicarRoute() {
  return <PlainScreen titulo="Publicar" />;
}
