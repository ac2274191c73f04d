import { PlainScreen } from '@/core/shell/plain-screen';

export default function TrabajosRoute() {
  return <PlainScreen title="Trabajos" />;
}
