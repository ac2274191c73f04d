/*
 * Renders the shared titled screen with "Prospecting" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function ProspectingRoute() {
  return <TitledScreen title="Prospecting" />;
}
