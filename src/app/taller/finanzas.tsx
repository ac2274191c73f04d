import { PlainScreen } from '@/core/shell/plain-screen';

export default function FinanzasRoute() {
  return <PlainScreen title="Finanzas" />;
}
