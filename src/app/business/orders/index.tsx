import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function OrdersRoute() {
  return <TitledScreen title="Orders" />;
}
