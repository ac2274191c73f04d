import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function ProductionCalendarRoute() {
  return <TitledScreen title="Calendar" />;
}
