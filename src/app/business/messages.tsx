import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function MessagesRoute() {
  return <TitledScreen title="Chat" />;
}
