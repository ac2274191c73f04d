/*
 * Renders the shared titled screen with "Estimates" as its title.
 */
import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function EstimatesRoute() {
  return <TitledScreen title="Estimates" />;
}
