import { PlainScreen } from '@/core/shell/plain-screen';

export default function CotizarRoute() {
  return <PlainScreen title="Cotizar" />;
}
