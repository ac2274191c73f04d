import { PlainScreen } from '@/core/shell/plain-screen';

export default function AgendaRoute() {
  return <PlainScreen titulo="Agenda" />;
}
