import { PlainScreen } from '@/core/shell/plain-screen';

export default function DocumentosRoute() {
  return <PlainScreen title="Documentos" />;
}
