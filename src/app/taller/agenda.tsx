import { PlainScreen } from '@/core/shell/plain-screen';

export default function AgendaRoute() {
  return <PlainScreen title="Agenda" />;
}
