import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function TasksRoute() {
  return <TitledScreen title="Tasks" />;
}
