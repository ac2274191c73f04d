import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function PlaybookRoute() {
  return <TitledScreen title="Playbook" />;
}
