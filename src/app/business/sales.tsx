import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function SalesRoute() {
  return <TitledScreen title="Sales" />;
}
