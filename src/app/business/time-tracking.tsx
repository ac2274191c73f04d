import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function TimeTrackingRoute() {
  return <TitledScreen title="Time Tracking" />;
}
