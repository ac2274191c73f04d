/*
 * Renders the shared titled screen with "Communications" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function CommunicationsRoute() {
  return <TitledScreen title="Communications" />;
}
