/*
 * Renders the shared titled screen with "Contacts" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function ContactsRoute() {
  return <TitledScreen title="Contacts" />;
}
